/*
 * Picks what to play from the command line and hands it to a report. "read" and "season" have
 * branches of their own; otherwise the first argument is looked up in the table of reports, and no
 * argument runs the whole table in its order. Each branch that plays loads the content first,
 * while an unknown name only gets the help, which lists the same table.
 */
using Zel.Balance;

var reports = new Dictionary<string, (string What, int Count, Action<int> Print)>
{
    ["strength"] = ("how often the stronger side wins", 40_000, StrengthReport.Print),
    ["patterns"] = ("use and success of every pattern", 40_000, PatternReport.Print),
    ["abilities"] = ("what each ability decides", 20_000, AbilityReport.Print),
    ["skills"] = ("use of every skill, and what it is worth", 4_000, SkillReport.Print),
    ["formations"] = ("every formation against every other", 60, FormationReport.Print),
    ["leagues"] = ("the clubs of each league among themselves", 60, LeagueReport.Print),
    ["cups"] = ("how far a usual club gets in the cups", 600, CupReport.Print),
    ["legends"] = ("how close the visits of legends are", 400, LegendReport.Print),
    ["anything"] = ("any sides with any skills, to see that nothing breaks", 100_000, AnythingReport.Print),
};

if (args is ["read", .. var seed])
{
    Content.Load();
    // Exactly one argument after "read" is the seed; otherwise one from 0 to 999 is drawn.
    Ticker.Print(seed is [var number] ? int.Parse(number) : Random.Shared.Next(1000));
}
else if (args is ["season", var worlds, .. var often])
{
    Content.Load();
    var count = often is [var number] ? int.Parse(number) : 20;
    SeasonReport.Print(worlds, count);
    Console.WriteLine();
    // With N = 20 that makes 5 * 20 = 100 matches for each eleven and stage.
    VisitReport.Print(worlds, VisitReport.MatchesPerCup * count);
}
else if (args is [] || reports.ContainsKey(args[0]))
{
    Content.Load();
    foreach (var (name, (what, count, print)) in reports)
    {
        if (args.Length > 0 && args[0] != name) continue;
        Console.WriteLine($"\n{name}: {what}\n");
        // A number after the name replaces the report's own count, so "cups 50" hands on 50
        // instead of 600.
        print(args.Length > 1 ? int.Parse(args[1]) : count);
    }
}
else
{
    Console.WriteLine("Plays matches and tells how they end. Without arguments it makes all reports.\n");
    foreach (var (name, (what, count, _)) in reports) Console.WriteLine($"{name + " N",-14}{what} (N = {count})");
    Console.WriteLine("season FOLDER N  how often the club of a played season wins what there is to win (N = 20)");
    Console.WriteLine("read SEED     one match as text");
}
