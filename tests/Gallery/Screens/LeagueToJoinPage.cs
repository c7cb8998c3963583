namespace Zendria.Gallery.Screens;

/// <summary>What a league costs, and when it begins, before one joins it.</summary>
internal sealed class LeagueToJoinPage() : OneLeaguePage("League to join", SampleLeagues.Open);
