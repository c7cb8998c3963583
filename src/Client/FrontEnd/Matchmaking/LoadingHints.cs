namespace Zendria.Client.FrontEnd.Matchmaking;

/// <summary>What a manager should know, for those who wait for an opponent.</summary>
public static class LoadingHints
{
    private static readonly ShuffledTexts s_texts = new("LHINT_");

    public static string GetOne() => s_texts.GetOne();
}
