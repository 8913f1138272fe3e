using Zel.Tests;

// dotnet run --project tests/Load -c Release [-- WORD]
// Each word starts a server of its own and measures something else; the head of its class says what it should reach.
// Without a word, or with CLIENTS SECONDS, many players sign in at once, each with all that the game asks for on the way to its first page.

var isGood = args switch
{
    ["mix"] => await MixRuns.Run(),
    ["year"] => await YearAway.Run(),
    ["rooms"] => await Trial.Run(RoomPolls.Run),
    ["cups"] => await Trial.Run(CupRuns.Run),
    ["search"] => await Trial.Run(Searches.Run),
    ["gifts"] => await Trial.Run(GiftRuns.Run),
    ["inbox"] => await Trial.Run(InBoxRuns.Run),
    _ => await Trial.Run(trial => Rush.Run(trial, Number(0, 50), TimeSpan.FromSeconds(Number(1, 60)))),
};
return isGood ? 0 : 1;

int Number(int place, int otherwise) => args.Length > place ? int.Parse(args[place], null) : otherwise;
