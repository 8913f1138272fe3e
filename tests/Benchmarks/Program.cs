using BenchmarkDotNet.Running;
using Zel.Benchmarks;

// "tables FOLDER" measures one start of the game with that data folder, "figures" the building of footballers, "page" the opening of the
// top page, "team" the team screen, "squad" the list of footballers, "friends" that of friends, "items" tabs and picker,
// "live" an hour of polling, "inbox" a full in-box,
// "help" its topics, "training" steps and profiles, "games" those of self training; everything else goes to the benchmarks.
if (args is ["tables", var dataFolder]) TableRuns.Measure(dataFolder);
else if (args is ["figures"]) FigureRuns.Measure();
else if (args is ["team"]) TeamRuns.Measure();
else if (args is ["squad"]) SquadRuns.Measure();
else if (args is ["items"]) ItemRuns.Measure();
else if (args is ["games"]) MinigameRuns.Measure();
else if (args is ["training"]) TrainingRuns.Measure();
else if (args is ["inbox"]) InBoxRuns.Measure();
else if (args is ["friends"]) FriendRuns.Measure();
else if (args is ["live"]) LiveRuns.Measure();
else if (args is ["help"]) HelpRuns.Measure();
else if (args is ["page"]) PageRuns.Measure();
else BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
