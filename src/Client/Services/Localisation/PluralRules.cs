/*
 * Tells how many forms a counted word has under a rule and which one fits a number. LocMan splits
 * a word at its bars, requires CountFor pieces and takes the one at FormFor's zero-based index.
 * Each index that FormFor returns must therefore lie below the rule's count.
 */
namespace Zendria.Client.Services.Localisation;

internal static class PluralRules
{
    /// <summary>How many forms of a word the language files give, by rule.</summary>
    private static readonly int[] s_counts = [1, 2, 2, 3, 4, 3, 3, 3, 3, 3, 4, 5, 6, 4, 3, 2, 6, 2];

    /// <summary>
    /// A rule outside the table counts one form, in line with FormFor's default index 0.
    /// </summary>
    public static int CountFor(PluralForm rule) => s_counts.ElementAtOrDefault((int)rule) is > 0 and var count ? count : 1;

    public static int FormFor(long n, PluralForm rule)
    {
        // The sign doesn't matter: -3 counts as 3. Subtracting unsigned also handles
        // long.MinValue, whose magnitude no long can hold.
        var a = n < 0 ? 0UL - (ulong)n : (ulong)n;
        var ones = a % 10;
        var hundred = a % 100;
        // True for 1, 21 and 101, but not for 11 or 111.
        var endsInOne = ones == 1 && hundred != 11;
        // True for 2 to 4 and 22 to 24, but not for 12 to 14 or 112.
        var endsInFew = ones is >= 2 and <= 4 && hundred is not (>= 12 and <= 14);
        // Under the Polish rule 1 gives 0, 22 gives 1, and 5, 12 and 21 give 2.
        return rule switch
        {
            PluralForm.R01_Germanic_FinnoUgric_Greek_Semitic_Romanic => a == 1 ? 0 : 1,
            PluralForm.R02_Romanic => a <= 1 ? 0 : 1,
            PluralForm.R03_Baltic => a == 0 ? 0 : endsInOne ? 1 : 2,
            PluralForm.R04_Celtic => a switch { 1 or 11 => 0, 2 or 12 => 1, >= 3 and <= 19 => 2, _ => 3 },
            PluralForm.R05_Romanian => a == 1 ? 0 : a == 0 || hundred is >= 1 and <= 19 ? 1 : 2,
            PluralForm.R06_Baltic => endsInOne ? 0 : ones == 0 || hundred is >= 11 and <= 19 ? 1 : 2,
            PluralForm.R07_Slavic => endsInOne ? 0 : endsInFew ? 1 : 2,
            PluralForm.R08_Czech_Slovak => a switch { 1 => 0, >= 2 and <= 4 => 1, _ => 2 },
            PluralForm.R09_Polish => a == 1 ? 0 : endsInFew ? 1 : 2,
            PluralForm.R10_Slovenian_Sorbian => hundred switch { 1 => 0, 2 => 1, 3 or 4 => 2, _ => 3 },
            PluralForm.R11_IrishGaelic => a switch { 1 => 0, 2 => 1, >= 3 and <= 6 => 2, >= 7 and <= 10 => 3, _ => 4 },
            PluralForm.R12_SemiticArabic => a switch
            {
                0 => 5, 1 => 0, 2 => 1, _ => hundred switch { >= 3 and <= 10 => 2, >= 11 => 3, _ => 4 },
            },
            PluralForm.R13_SemiticMaltese => a == 1 ? 0 : a == 0 || hundred is >= 1 and <= 10 ? 1 : hundred is >= 11 and <= 19 ? 2 : 3,
            PluralForm.R14_Macedonian => ones switch { 1 => 0, 2 => 1, _ => 2 },
            PluralForm.R15_Icelandic => endsInOne ? 0 : 1,
            PluralForm.R16_CelticBreton => BretonForm(a, ones, hundred),
            PluralForm.R17_Ecuador => a == 0 ? 0 : 1,
            _ => 0,
        };
    }

    /// <summary>
    /// The first arm that fits wins: 1 gives 0, 21 gives 1, 22 gives 2, 1,000,000 gives 3, and 0,
    /// 11 and 71 fall through to 4.
    /// </summary>
    private static int BretonForm(ulong a, ulong ones, ulong hundred) => ones switch
    {
        _ when a == 1 => 0,
        1 when hundred is not (11 or 71 or 91) => 1,
        2 when hundred is not (12 or 72 or 92) => 2,
        _ when a != 0 && a % 1_000_000 == 0 => 3,
        _ => 4,
    };
}
