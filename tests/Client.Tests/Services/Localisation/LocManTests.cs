/*
 * Checks LocMan with small language files made of strings: reading lines, filling placeholders,
 * choosing plural forms and telling listeners of a new language. Load replaces the source of text
 * assets and adds the component, which then serves both the instance calls and the static ones
 * such as LocMan.Get. A fresh host for each test keeps one test's texts out of the next.
 */
using System.Diagnostics;
using Zendria.Client.Services.Localisation;

namespace Zendria.Client.Tests.Services.Localisation;

public sealed class LocManTests : IDisposable
{
    private readonly HeadlessHost _host = new CleanGame();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// A text in quotes runs to its closing quote, so a comma inside it stays and a further column
    /// is dropped. The quote must follow the comma directly: after a blank, blank and quotes belong
    /// to the text. The first of two equal keys wins.
    /// </summary>
    [Theory]
    [InlineData("KEY,\"text\"", "text")]
    [InlineData("\"KEY\",\"one, two\",three", "one, two")]
    [InlineData("KEY,plain", "plain")]
    [InlineData("KEY,\"line\\nbreak\"\r", "line\nbreak")]
    [InlineData("KEY,\"He said \\\"hi\\\" to you\"", "He said \"hi\" to you")]
    [InlineData("KEY,\"He said \\\"hi\\\"\"", "He said \"hi\"")]
    [InlineData("KEY, \"kept\"", " \"kept\"")]
    [InlineData("KEY,\"first\"\nKEY,\"second\"", "first")]
    public void A_line_holds_a_key_and_its_text(string file, string text) => Assert.Equal(text, Load(file).InstGet("KEY"));

    [Fact]
    public void A_missing_quote_costs_one_line_and_no_time()
    {
        var watch = Stopwatch.StartNew();
        var loc = Load($"KEY,\"{new string('a', 5000)}\nOTHER,\"fine\"");
        // The bound is generous on purpose: it is meant to catch a search that explodes over 5000
        // letters without a closing quote, not a slow machine.
        Assert.True(watch.Elapsed < TimeSpan.FromSeconds(20));
        Assert.Equal("fine", loc.InstGet("OTHER"));
        Assert.Equal("!!! KEY !!!", loc.InstGet("KEY"));
        Assert.Equal("Malformated entry in language file 'test' on line 1", Assert.Single(_host.Errors).Text);
    }

    /// <summary>
    /// A placeholder is ${KEY|type|format}. With a key, the number is followed by that key's plural
    /// form, so 1 and -1 give "one" and 0 gives "many". What can't be read or doesn't suit its
    /// argument stays as written, yet ${|X} uses up its argument: of 5 and 6, the next placeholder
    /// gets 6. Too few arguments spoil the whole text.
    /// </summary>
    [Theory]
    [InlineData("${WORD|I}", "1 one", 1)]
    [InlineData("${WORD|I}", "0 many", 0)]
    [InlineData("${WORD|I}", "-1 one", -1)]
    [InlineData("${WORD|F}", "2.9 many", 2.9f)]
    [InlineData("${|D|0.0} s", "5.0 s", 5.0)]
    [InlineData("${|S} ${PLAIN}", "Ana ${PLAIN}!", "Ana")]
    [InlineData("${|X} ${|I}", "${|X} 6", 5, 6)]
    [InlineData("${|L} ${lower|I} ${} ${A|I|0|x}", "${|L} ${lower|I} ${} ${A|I|0|x}", 5)]
    [InlineData("${|I|Q9}", "${|I|Q9}", 5)]
    [InlineData("${WORD|I} ${|I}", "!$! KEY !$!", 5)]
    public void Placeholders_take_the_arguments_in_order(string text, string expected, params object[] args)
    {
        // PLAIN names itself, which shows that inserted text isn't expanded again; otherwise this
        // would never end.
        var loc = Load($"KEY,\"{text}\"\nWORD,\"one|many\"\nPLAIN,\"${{PLAIN}}!\"");
        Assert.Equal(expected, loc.InstFormat("KEY", args));
    }

    /// <summary>
    /// With useDays and at least one full day, the hours are dropped: 1.23:00:00 is "1 day". A key
    /// replaces the word for days by its own text. Without useDays the hours run on, so 2 days and
    /// 1 hour become 49.
    /// </summary>
    [Theory]
    [InlineData("1.23:00:00", true, "", "1 day")]
    [InlineData("2.00:00:00", true, null, "2 days")]
    [InlineData("2.05:00:00", true, "KEY", "2 left")]
    [InlineData("23:59:59", true, "KEY", "23:59:59")]
    [InlineData("2.01:05:09", false, "KEY", "49:05:09")]
    public void What_is_left_is_told_in_days_or_to_the_second(string span, bool useDays, string? key, string expected)
    {
        Load("KEY,\"${|I} left\"");
        Assert.Equal(expected, Util.FormatTimespan(TimeSpan.Parse(span), useDays, key));
    }

    [Fact]
    public void Missing_texts_show_their_key()
    {
        // Before a component exists, the static calls give a fixed code instead of the key.
        Assert.Equal("LOC_500", LocMan.Get("KEY"));
        Assert.Equal("LOC_501", LocMan.Format("KEY"));
        Load("KEY,\"text\"");
        Assert.Equal("!!! NONE !!!", LocMan.Get("NONE"));
        Assert.Equal("!#! NONE !#!", LocMan.Format("NONE"));
    }

    /// <summary>
    /// The forms belong to the counts 0, 1, 2, 5, 11 and 21, in that order. 21 shows the difference
    /// between the first two rules: Slavic treats it like 1, Polish like 5.
    /// </summary>
    [Theory]
    [InlineData(PluralForm.R07_Slavic, "2 0 1 2 2 0")]
    [InlineData(PluralForm.R09_Polish, "2 0 1 2 2 2")]
    [InlineData(PluralForm.R12_SemiticArabic, "5 0 1 2 3 3")]
    [InlineData(PluralForm.R16_CelticBreton, "4 0 2 4 4 1")]
    public void Every_language_counts_its_own_way(PluralForm rule, string forms) =>
        Assert.Equal(forms, string.Join(' ', new[] { 0, 1, 2, 5, 11, 21 }.Select(n => LocMan.PluralFormFor(n, rule))));

    [Fact]
    public void Rules_never_name_a_form_that_a_language_file_lacks()
    {
        foreach (var rule in Enum.GetValues<PluralForm>())
        {
            // Covers -200 to 1199 and one large round count, as rules look at remainders and
            // signs. A form beyond the count would point past the texts of a language file.
            var forms = Enumerable.Range(-200, 1400).Append(2_000_000).Select(n => LocMan.PluralFormFor(n, rule)).ToHashSet();
            Assert.InRange(forms.Max(), 0, LocMan.PluralFormsCountFor(rule) - 1);
        }
    }

    [Fact]
    public void Listeners_follow_the_language_and_a_second_component_gives_way()
    {
        var loc = Load("KEY,\"text\"", "KEY,\"tekst\"");
        var listener = new Listener();
        loc.RegisterListener(listener);
        loc.RegisterListener(listener);
        loc.SetLanguage("b");
        loc.SetLanguage("none");
        // "text" comes from registering and "tekst" from the change to b. The repeated
        // registration and the unknown language add nothing.
        Assert.Equal(["text", "tekst"], listener.Texts);

        _host.App.Scenes.Active.Add("Second").AddComponent<LocMan>();
        Assert.Same(loc, LocMan.Instance);
        // Empty roots mean two things: the second component took its object along, and the first
        // had already left the active scene.
        Assert.Empty(_host.App.Scenes.Active.Roots);
    }

    private LocMan Load(params string[] files)
    {
        TextAssets.Source = new Files(files);
        // The index of a file serves as its path, which Files.Find turns back into the index. The
        // first file becomes language a and any other b, so more than two would share a tag.
        var entries = files.Select((_, i) => new LocMan.LanguageEntry(
            i == 0 ? "a" : "b", "Test", PluralForm.R01_Germanic_FinnoUgric_Greek_Semitic_Romanic, i.ToString())).ToArray();
        return _host.App.Scenes.Active.Add("Texts").AddComponent<LocMan>(loc =>
        {
            loc.LanguageEntries = entries;
            loc.DefaultLanguageTag = "a";
        });
    }

    private sealed class Listener : LocMan.LocalizationListener
    {
        public List<string> Texts { get; } = [];

        public void UpdateLocalization(LocMan loc) => Texts.Add(loc.InstGet("KEY"));
    }

    private sealed class Files(string[] files) : ITextAssets
    {
        /// <summary>
        /// The name "test" is the one that the error about a malformed line quotes.
        /// </summary>
        public TextAsset Find(string path) => new(path, "test", files[int.Parse(path)]);

        public IReadOnlyList<string> Search(string basePath, string searchPattern) => [];
    }
}
