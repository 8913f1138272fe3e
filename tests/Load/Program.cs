using Zel.Tests;

// dotnet run --project tests/Load -c Release [-- CLIENTS SECONDS]
// Starts a server of its own and lets many players sign in at once, each with all that the game asks for on the way to its first page.
// With "gifts" it measures the gift list of a full squad instead, with "search" the search for friends in a large world.
// With "inbox" it measures the collecting of 2,000 entries.
// With "cups" it measures a ranking, and the closing of a round with many groups.

if (args is ["inbox"]) return await Trial.Run(InBoxRuns.Run) ? 0 : 1;
if (args is ["gifts"]) return await Trial.Run(GiftRuns.Run) ? 0 : 1;
if (args is ["cups"]) return await Trial.Run(CupRuns.Run) ? 0 : 1;
// With "rooms" it is the polls of live rooms and tournaments.
if (args is ["rooms"]) return await Trial.Run(RoomPolls.Run) ? 0 : 1;
if (args is ["search"]) return await Trial.Run(Searches.Run) ? 0 : 1;
var clients = args.Length > 0 ? int.Parse(args[0], null) : 50;
var seconds = args.Length > 1 ? int.Parse(args[1], null) : 60;
return await Trial.Run(trial => Rush.Run(trial, clients, TimeSpan.FromSeconds(seconds))) ? 0 : 1;
