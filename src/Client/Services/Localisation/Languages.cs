namespace Zendria.Client.Services.Localisation;

/// <summary>The languages that ship with the game.</summary>
public static class Languages
{
    public const string DefaultTag = "en";

    public const string NoBreakSpace = "\u00A0";

    public static IReadOnlyList<LocMan.LanguageEntry> All { get; } =
    [
        new(DefaultTag, "English", PluralForm.R01_Germanic_FinnoUgric_Greek_Semitic_Romanic, "Languages/english"),
        new("pl", "Polski", PluralForm.R09_Polish, "Languages/polish", "Languages/polish-phrases", NoBreakSpace, ",", "„”", "aiouwz"),
    ];

    /// <summary>The tag of the system's language if the game has it, else of its own.</summary>
    public static string Choose(string systemLanguage) => All.Any(language => language.Tag == systemLanguage) ? systemLanguage : DefaultTag;
}
