namespace Zendria.Client.Services.Localisation;

/// <summary>Jokes for those who wait.</summary>
public static class LoadingLulz
{
    private static readonly ShuffledTexts s_texts = new("LOADINGLULZ_");

    public static string GetOne() => s_texts.GetOne();
}
