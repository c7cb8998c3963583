using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.Competition;

/// <summary>What a league costs, and when it begins, before one joins it.</summary>
internal sealed class LeagueToJoinPage() : OneLeaguePage("League to join", SampleLeagues.Open);
