using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Zendria.LocalBackend.Bots;

/// <summary>
/// Knows when somebody asks, or guesses, whether there is a person behind a team. A word alone tells nothing: "real nice goal".
/// So only little words may stand between "are you" and "real", and behind "real" nothing that belongs to it.
/// </summary>
internal static partial class RealityQuestion
{
    private static readonly Regex s_english = Listen(
        asking: "(are|r|arent) ?(you|u|ya)|(you|u) (are|r|arent|(must|might|could) be|sound|seem)|youre|ur|your(?= an? )",
        hinting: "you|u|(is|are) (there|they)|is( this| it| that)?(?= an? )|am i the only|any|(any|every)(body|one)( here)?|"
            + @"(am|im|do|did) (i )?(just )?(talk|speak|chat|writ|text|play)\w* (to|with|against)",
        between: "is|an?|the|some|one|of|all|both|guys|not|just|also|even|still|really|actually|truly|seriously|honestly|secretly|maybe|perhaps|by any chance|"
            + "any|(kind|sort) of|like(?=,? an? )|(controlled|run|played) by|real|actual|living|normal",
        beings: @"(chat|ro)?bots?|humans?|ai|a\.i|cpu|npcs?|(real|actual|living|normal) (person|people|players?|managers?|opponents?|someone|m[ae]n|guys?|girls?|boys?|kids?|users?)|"
            + @"computer( (players?|managers?|opponents?|program|controlled)|(?=\?))|\w+ or (an? (computer|machine)|(an? )?((ro)?bot|human|ai))",
        vague: @"(for )?real|fake|alive|computers?|person|(machine|program)(?=\?)",
        behind: "or|and|but|too|then|right|here|at|behind|playing|because|bro|dude|man|mate|lol|haha|please|pls|btw|though");

    // Accents are gone by then.
    private static readonly Regex s_polish = Listen(
        asking: "jestes(cie)?",
        hinting: @"(?<=^|[.?,] |czy )(ja )?(to|ty|gram|rozmawiam|pisze|gadam)( tu)?( ze?)?|jest|sa|ktos|wszyscy|jestem( tu)? jedyn\w+",
        between: "ty|wy|tu|tutaj|tam|ktos|a|to|nie|tez|moze|chyba|pewnie|serio|naprawde|tylko|czasem|przypadkiem|na pewno|w ogole|po prostu|"
            + @"jak(ims?|as|is|ies)|kims?|sam[ie]|(zwykl|prawdziw|zyw|realn|normaln)\w+",
        beings: @"(chat|ro)?bot(em|ami|y)?|czlowiek(iem)?|ludzmi|ludzie(?=\?)|ai|npc|sztuczn\w+ inteligencj\w+|"
            + @"(prawdziw|zyw|realn|normaln)\w+ (osob|gracz|ludz|przeciwnik|rywal|chlopak|dziewczyn)\w*|prawdziw[ya](?= jestes)|"
            + @"gracz\w* komputerow\w+|komputerow\w+ (gracz|przeciwnik|rywal)\w*|komputer(?=\?| jestes)|\w+ czy (komputer|maszyn|(ro)?bot)(em|a)?",
        vague: @"(prawdziw|zyw|realn)(y|a|ym|i)|real|komputer(em|y|ami)?|osoba|programem|maszyna(?=\?)",
        behind: "czy|i|a|ale|bo|tu|tutaj|za|stary|ziom|kolego|serio|xd|lol|haha|(ty )?jestes(cie)?");

    /// <param name="message">As it was written, in whatever spelling.</param>
    /// <param name="inPolish">False also for what is the same in both languages.</param>
    public static bool IsAsked(string message, out bool inPolish)
    {
        var text = Simplify(message);
        var inEnglish = s_english.IsMatch(text);
        inPolish = !inEnglish && s_polish.IsMatch(text);
        return inEnglish || inPolish;
    }

    /// <param name="asking">"Are you".</param>
    /// <param name="hinting">What begins other sentences as well: there the question has to end with the word that counts. So it has without any of this: "Bot?"</param>
    /// <param name="between">What may stand before the word that counts.</param>
    /// <param name="beings">The words that count.</param>
    /// <param name="vague">Those that may belong to the next word.</param>
    /// <param name="behind">Next words to which nothing belongs.</param>
    private static Regex Listen(string asking, string hinting, string between, string beings, string vague, string behind)
    {
        const string gap = "[ ,]+";
        var (filling, end) = ($"(({between}){gap}){{0,8}}", $@"(?= ?([.,?]|$)| ({behind})\b)");
        return new Regex(
            $@"\b({asking}){gap}{filling}(({beings})\b|({vague}){end})|\b({hinting}){gap}{filling}({beings}|{vague}){end}|(^|[.?,] ){filling}({beings}){end}",
            RegexOptions.ExplicitCapture);
    }

    /// <summary>Small letters without accents. Of all signs only those stay that end a sentence or a part of it.</summary>
    private static string Simplify(string message)
    {
        var text = new StringBuilder(message.Length);
        foreach (var letter in message.ToLowerInvariant())
        {
            if (letter is '\'' or '’' || CharUnicodeInfo.GetUnicodeCategory(letter) == UnicodeCategory.NonSpacingMark) continue;
            // The backend runs without the data that could take letters apart.
            var accented = "ąćęłńóśźż".IndexOf(letter);
            text.Append(accented >= 0 ? "acelnoszz"[accented]
                : char.IsLetterOrDigit(letter) || letter is '?' or ',' ? letter
                : letter is '.' or '!' or ';' or ':' ? '.' : ' ');
        }
        return Blanks().Replace(text.ToString(), static blanks => blanks.Value.Contains('?') ? "? " : " ").Trim();
    }

    /// <summary>Also those before a question mark, which some write apart.</summary>
    [GeneratedRegex(@" *\?+ *| {2,}")]
    private static partial Regex Blanks();
}
