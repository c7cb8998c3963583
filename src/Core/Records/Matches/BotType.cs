namespace Zendria.Core.Records.Matches;

/// <summary>How well the backend's bot plays.</summary>
public enum BotType
{
    None,
    Losing,
    Normal,
    Hard,
    Crazy,
}
