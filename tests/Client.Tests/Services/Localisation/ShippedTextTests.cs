/*
 * Holds the shipped language files against what the game can ask of them. The keys and sentences
 * come from searching the C# sources with regular expressions, from the rules and from the
 * backend's data files, so a new text is mostly noticed without a change here. Each is then looked
 * up through one LocMan, whose current language is shared state: what is read from it depends on
 * the last SetLanguage.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;
using Zendria.Client.FrontEnd.Leagues;
using Zendria.Client.Metagame;
using Zendria.Client.Services.Localisation;
using Zendria.Core.Customization;

namespace Zendria.Client.Tests.Services.Localisation;

/// <summary>Finds texts that a language lacks, and placeholders that don't fit.</summary>
public sealed partial class ShippedTextTests : IDisposable
{
    private readonly HeadlessHost _host = new CleanGame();
    private readonly LocMan _loc;

    public ShippedTextTests() => _loc = _host.App.Scenes.Active.Add("Texts").AddComponent<LocMan>();

    public static TheoryData<string> Tags => [.. Languages.All.Select(language => language.Tag)];

    public void Dispose() => _host.Dispose();

    [Theory]
    [MemberData(nameof(Tags))]
    public void A_language_has_every_text_that_the_game_asks_for(string tag)
    {
        _loc.SetLanguage(tag);
        Assert.Equal(tag, _loc.LanguageTag);
        Assert.Empty(_host.Errors);
        // A key that ends in an underscore, such as LEAGUE_FORM_, is only the start of one that is
        // completed at run time, so a single text with that prefix is enough. The keys of the
        // default language are added so that each other language has to match it.
        var missing = KeysInCode().Concat(KeysFromParts()).Concat(KeysInRules()).Concat(KeysOf(Languages.DefaultTag)).Distinct()
            .Where(key => key.EndsWith('_') ? _loc.CountPrefixed(key) == 0 : !LocMan.Contains(key));
        Assert.Equal([], missing);
    }

    [Theory]
    [MemberData(nameof(Tags))]
    public void The_placeholders_of_a_language_fit(string tag)
    {
        // The dictionary is filled at once, before the language changes, because ArgumentTypes is
        // given texts of the current language. A key that stands twice in the default file makes
        // this throw.
        var expected = KeysOf(Languages.DefaultTag).ToDictionary(key => key, key => ArgumentTypes(_loc.InstGet(key)));
        _loc.SetLanguage(tag);
        foreach (var key in KeysOf(tag))
        {
            // The order of the types counts, as arguments are taken in order. A key that the
            // default language lacks yields null here and fails too. The key is part of the
            // comparison only so that a failure names it.
            Assert.Equal((key, expected.GetValueOrDefault(key)), (key, ArgumentTypes(_loc.InstGet(key))));
            object[] arguments = [.. ArgumentTypes(_loc.InstGet(key)).Select(SampleOf)];
            // Looks for the marks of a missing text or argument, and for a placeholder that was
            // left unfilled.
            Assert.DoesNotMatch(@"!!!|!#!|!\$!|\$\{", _loc.InstFormat(key, arguments));
        }

        Assert.Empty(_host.Errors);
    }

    /// <summary>Whoever has never seen the game wants to play, not to read.</summary>
    [Theory]
    [MemberData(nameof(Tags))]
    public void Tutorials_are_brief(string tag)
    {
        _loc.SetLanguage(tag);
        Assert.Equal([], KeysOf(tag).Where(key => key.StartsWith("TUT_", StringComparison.Ordinal) && key != "TUT_FIRST_KIT_END" && _loc.InstGet(key).Length > 90));
        var firstMatch = KeysOf(tag).Where(static key => key.StartsWith("TUT_MAIN_", StringComparison.Ordinal));
        // The lower bound fails the test if no TUT_MAIN_ key is left. Non-breaking spaces separate
        // words as well, or languages that use them would seem briefer than they are.
        Assert.InRange(firstMatch.Sum(key => _loc.InstGet(key).Split((char[])[' ', '\n', '\u00A0']).Length), 1, 400);
    }

    [Fact]
    public void Texts_with_placeholders_are_never_shown_raw() =>
        Assert.Equal([], Sources().SelectMany(code => PlainLookUp().Matches(code)).Select(match => match.Groups[1].Value)
            .Where(key => _loc.InstGet(key).Contains("${", StringComparison.Ordinal)));

    [Fact]
    public void The_phrase_book_has_whatever_the_backend_offers()
    {
        JObject Read(string file) => JsonText.ParseObject(TextAssets.Source.Find(file)!.Text);
        var (goods, shop) = (Read("DataFiles/backend/item-texts"), Read("DataFiles/backend/shop"));
        var (world, rules) = (Read("DataFiles/backend/world"), Read("DataFiles/default-rules"));
        var parts = new CustomizationManager("DataFiles/master-server", false);
        // COIN and BOND are left out here and added at the end behind an amount, the form in which
        // they are translated.
        var offered = goods["stickers"]!.Concat(goods["lines"]!).Cast<JProperty>()
            .Where(static line => line.Name is not ("COIN" or "BOND")).Select(static line => (string?)line.Value)
            .Concat(world["arenas"]!.Concat(shop["exchanges"]!).Concat(rules["playerTypes"]!).Select(static thing => (string?)thing["name"]))
            .Concat(((JObject)world["start"]!["parts"]!).Properties().SelectMany(type => parts.getNodesForType(type.Name)!).Select(static part => part.Name))
            .Concat(world["league"]!["names"]!.SelectMany(static about => about).Append(world["league"]!["host"]!).Select(static text => (string?)text))
            .Append("500 coins. " + goods["lines"]!["COIN"]).Append("10 gems. " + goods["lines"]!["BOND"]);
        _loc.SetLanguage("pl");
        var book = Read("Languages/polish-phrases").Properties().Select(static phrase => phrase.Name).ToHashSet();
        // Being in the book is enough, since a phrase may read the same in both languages.
        // Otherwise the translation has to differ, which covers phrases that are put together from
        // a pattern.
        Assert.Equal([], offered.Distinct().Where(phrase => !book.Contains(phrase!) && LocMan.Translate(phrase) == phrase));
        var lines = ((JObject)world["lines"]!).PropertyValues().SelectMany(static group => group).Select(static line => (string)line!);
        Assert.Equal([], lines.Where(static line => LocMan.TranslateChat(line) == line));
        Assert.Equal("Monety: 1\u00A0400. Na zawodników, stroje i\u00A0wszystko, czego potrzebuje klub.", LocMan.Translate("1,400 coins. " + goods["lines"]!["COIN"]));
    }

    [Fact]
    public void The_phrase_book_has_whatever_the_backend_says()
    {
        _loc.SetLanguage("pl");
        // Takes the sentences from the lines that Saying picks, undoes escaped quotes and puts 7
        // into each interpolation hole. A count in braces thus becomes "You are in 7 leagues
        // already.", which can be translated like a text at run time.
        var said = Sources("LocalBackend").SelectMany(static code => code.Split('\n')).Where(static line => Saying().IsMatch(line))
            .SelectMany(static line => Sentence().Matches(line)).Select(static match => Hole().Replace(match.Groups[1].Value.Replace("\\\"", "\""), "7")).ToHashSet();
        // These known sentences prove that the patterns still find something; with an empty set
        // the next check would pass unnoticed.
        Assert.All(["This username is taken.", "You are in 7 leagues already.", "The fee is 100 to 5000 coins.", "A new season has started."], sentence => Assert.Contains(sentence, said));
        Assert.Equal([], said.Where(static sentence => LocMan.Translate(sentence) == sentence));
        Assert.Equal(
            "Liga „Niedzielny Spacer” dobiegła końca, a\u00A0w\u00A0Ligach czeka na ciebie nagroda!",
            LocMan.Translate("\"Sunday Stroll\" is over, and your prize is waiting in Leagues!"));
        Assert.EndsWith(" z\u00A02026-12-25 18:05.", LocMan.Translate("A file of the game was damaged. All is back as it was on 2026-12-25 18:05."));
    }

    [Fact]
    public void Of_a_number_only_the_separator_of_thousands_follows_the_language()
    {
        _loc.SetLanguage("pl");
        // Interpolated strings format by the current culture, so this shows that SetLanguage
        // changes its group separator but leaves the decimal point.
        Assert.Equal("12\u00A0400 and 2.5", $"{12400:#,##0} and {2.5}");
        _loc.SetLanguage("en");
        Assert.Equal("12,400", $"{12400:#,##0}");
    }

    [Theory]
    [MemberData(nameof(Tags))]
    public void The_first_opponents_have_a_name_that_a_team_may_have(string tag)
    {
        _loc.SetLanguage(tag);
        // There is no assertion: the test fails if the validation throws.
        GameRules.LoadShipped().ValidateTeamName(LocMan.Get("INTRO_OPPONENT_TEAM_NAME"));
    }

    /// <summary>
    /// Finds the beginnings of notification keys, to which KeysFromParts adds TITLE and TEXT.
    /// </summary>
    [GeneratedRegex("\"(NOTIFICATION_[A-Z_]+_)\"")]
    private static partial Regex Reminder();

    [GeneratedRegex("GoToTeam\\([^\"]*\"([A-Z0-9_]+)\"")]
    private static partial Regex EditorTour();

    /// <summary>A line that refuses something or brings news.</summary>
    [GeneratedRegex(@"last match|RefusedException\(|Refuse\(|Denied\(|errors\.Add\(|Check\(|TellAll\(|GroupStatusUpdate")]
    private static partial Regex Saying();

    /// <summary>
    /// A sentence begins with a capital that no second capital follows, or with an escaped quote,
    /// and contains a blank. So "You are" is taken, while keys and single words are not.
    /// </summary>
    [GeneratedRegex("""
        "((?:[A-Z](?![A-Z])|\\")(?:[^"\\]|\\")*\x20(?:[^"\\]|\\")*)"
        """)]
    private static partial Regex Sentence();

    [GeneratedRegex(@"\{[^}]*\}")]
    private static partial Regex Hole();

    /// <summary>
    /// Asks for an underscore, since a bare word in capitals could be anything. LookUp does without
    /// one, as the call itself proves that its argument is a key.
    /// </summary>
    [GeneratedRegex("\"([A-Z][A-Z0-9]*_[A-Z0-9_]*)\"")]
    private static partial Regex KeyLiteral();

    [GeneratedRegex("LocMan\\.(?:Get|Format)\\(\"([A-Z0-9_]+)\"")]
    private static partial Regex LookUp();

    [GeneratedRegex("LocMan\\.Get\\(\"([A-Z0-9_]*[A-Z0-9])\"\\)")]
    private static partial Regex PlainLookUp();

    /// <summary>
    /// A placeholder without a type, such as ${PLAIN}, takes no argument and isn't matched.
    /// </summary>
    [GeneratedRegex(@"\$\{[A-Z0-9_]*\|([ILFDS])")]
    private static partial Regex TypedPlaceholder();

    /// <summary>
    /// Gives one letter for each argument: "${WORD|I} ${|S}" becomes "IS".
    /// </summary>
    private static string ArgumentTypes(string text) =>
        string.Concat(TypedPlaceholder().Matches(text).Select(match => match.Groups[1].Value));

    /// <summary>
    /// The types have to match exactly, as ${|L} stays unfilled when it is given an int.
    /// </summary>
    private static object SampleOf(char type) => type switch
    {
        'I' => 5,
        'L' => 5L,
        'F' => 5f,
        'D' => 5.0,
        _ => "Ana",
    };

    /// <summary>
    /// An empty project name searches the whole src folder. The obj folders are skipped because the
    /// build puts generated sources there.
    /// </summary>
    private static IEnumerable<string> Sources(string project = "") =>
        Directory.EnumerateFiles(Path.Combine(AssetFolder.Find(), "..", "src", project), "*.cs", SearchOption.AllDirectories)
            .Where(file => !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}"))
            .Select(File.ReadAllText);

    /// <summary>Whatever is looked up, and every other literal that begins like a key that we have.</summary>
    private static List<string> KeysInCode()
    {
        // A literal in capitals counts as a key only if the default language has a key with the
        // same first word. One from a wholly new family is noticed only where it stands directly
        // in Get or Format.
        var families = KeysOf(Languages.DefaultTag).Select(Family).ToHashSet();
        return [.. Sources().SelectMany(code => KeyLiteral().Matches(code).Select(match => match.Groups[1].Value)
            .Where(key => families.Contains(Family(key)))
            .Concat(LookUp().Matches(code).Select(match => match.Groups[1].Value)))];
    }

    /// <summary>What stands in no line as a whole.</summary>
    private static IEnumerable<string> KeysFromParts()
    {
        // The code joins these keys from pieces, so they are rebuilt here in the same way. New
        // enum members are picked up by themselves; a new profile status has to be added to the
        // list below.
        var code = string.Concat(Sources("Client"));
        return Reminder().Matches(code).SelectMany(static match => new[] { match.Groups[1].Value + "TITLE", match.Groups[1].Value + "TEXT" })
            .Concat(EditorTour().Matches(code).Select(static match => match.Groups[1].Value + "_EDITOR"))
            .Concat(Enum.GetNames<CreateLeaguePanel.TimeUnit>().Select(static unit => "LEAGUE_FORM_" + unit.ToUpperInvariant()))
            .Concat(Enum.GetNames<Wallet.CurrencyType>().SelectMany(static money => new[] { $"ADS_REWARD_MONEY_{money}", $"REWARDS_{money}_NAME", $"REWARDS_{money}_DESCRIPTION" }))
            .Concat(((string[])["MY_PROFILE", "FRIEND", "FRIEND_REQUEST", "REQUEST_SENT", "STRANGER_PROFILE"]).Select(static status => "PROFILE_STATUS_" + status));
    }

    private static IEnumerable<string> KeysInRules()
    {
        // Power-ups name their keys outright, while those of player types are made from symName.
        var rules = JsonText.ParseObject(TextAssets.Source.Find("DataFiles/default-rules")!.Text);
        return rules.ArrayValue("powerups").SelectMany(powerup => new[] { powerup["frontEndName"], powerup["description"] })
            .Concat(rules.ArrayValue("playerTypes").Select(type => (JToken)("PLAYER_SYM_" + type["symName"])))
            .Select(key => key!.StrValue());
    }

    /// <summary>
    /// Reads the file itself instead of asking LocMan, so each line must begin with an unquoted
    /// key.
    /// </summary>
    private static IEnumerable<string> KeysOf(string tag) =>
        TextAssets.Source.Find(Languages.All.First(language => language.Tag == tag).DataFile)!.Text
            .Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split(',')[0]);

    private static string Family(string key) => key.Split('_')[0];
}
