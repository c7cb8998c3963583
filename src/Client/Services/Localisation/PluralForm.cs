/*
 * Names the rules that PluralRules carries out. CountFor uses the numbers as indexes into its
 * table, so a new member needs an entry at that position and a case in FormFor.
 */
namespace Zendria.Client.Services.Localisation;

/// <summary>How a language chooses between the forms of a counted word.</summary>
public enum PluralForm
{
    R00_Asian_Persian_Turkish_Thai = 0,
    R01_Germanic_FinnoUgric_Greek_Semitic_Romanic = 1,
    R02_Romanic = 2,
    R03_Baltic = 3,
    R04_Celtic = 4,
    R05_Romanian = 5,
    R06_Baltic = 6,
    R07_Slavic = 7,
    R08_Czech_Slovak = 8,
    R09_Polish = 9,
    R10_Slovenian_Sorbian = 10,
    R11_IrishGaelic = 11,
    R12_SemiticArabic = 12,
    R13_SemiticMaltese = 13,
    R14_Macedonian = 14,
    R15_Icelandic = 15,
    R16_CelticBreton = 16,
    R17_Ecuador = 17,
}
