/*
 * Checks small helpers for scene objects: ages in words, labels that follow the language, text
 * fields, the search for children and the measures of rectangles. Each test builds its objects in
 * the active scene of its own headless game. Tests that need translated words add a LocMan first.
 */
using Zendria.Client.Foundation;
using Zendria.Client.Services.Localisation;

namespace Zendria.Client.Tests.Foundation;

public sealed class ElementTests : IDisposable
{
    private readonly HeadlessHost _host = new CleanGame();

    private Scene Scene => _host.App.Scenes.Active;

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// A negative age lies in the future and still reads as just now. Minutes are rounded with
    /// halves going to the even number: 90 seconds are 1.5 and 150 are 2.5, and both give 2.
    /// </summary>
    [Theory]
    [InlineData(-300, "just now")]
    [InlineData(30, "just now")]
    [InlineData(80, "a minute ago")]
    [InlineData(90, "2 minutes ago")]
    [InlineData(150, "2 minutes ago")]
    [InlineData(89 * 60, "an hour ago")]
    [InlineData(91 * 60, "2 hours ago")]
    [InlineData(45 * 86400, "a month ago")]
    [InlineData(75 * 86400, "2 months ago")]
    [InlineData(360 * 86400, "ages ago")]
    public void Ages_are_told_in_words(int seconds, string text)
    {
        Scene.Add("Texts").AddComponent<LocMan>();
        var now = new DateTime(2030, 1, 1);
        Assert.Equal(text, QovUtils.GetTimespanDescription(now, now.AddSeconds(-seconds)));
    }

    [Fact]
    public void A_label_follows_the_language()
    {
        var loc = Scene.Add("Texts").AddComponent<LocMan>();
        var row = Scene.AddRect("Row");
        var label = row.AddComponent<Label>();
        row.AddComponent<LocalizedText>(text => text.LocalizationTag = "DLG_YES");
        _host.Step();
        Assert.Equal("Yes", label.Text);
        loc.SetLanguage("pl");
        // No frame passes after the change of language, so the label must be updated at once.
        Assert.Equal("Tak", label.Text);
        row.Destroy();
        loc.SetLanguage("en");
        // The destroyed row must no longer follow the language, so its label keeps the Polish
        // word.
        Assert.Equal("Tak", label.Text);
    }

    [Fact]
    public void A_text_set_in_code_clicks_only_if_wanted()
    {
        var field = Scene.AddRect("Field").AddComponent<InputField>();
        var clicks = new List<bool>();
        // The flag is read while the change is being reported. It is off for a silent change, and
        // the last check wants it on again afterwards.
        field.TextChanged += _ => clicks.Add(UIManager.typingSounds);
        field.SetText("Ana", false);
        field.ClearText(true);
        Assert.Equal([false, true], clicks);
        Assert.True(UIManager.typingSounds);
    }

    [Fact]
    public void Direct_children_are_found_before_deeper_ones()
    {
        var root = Scene.Add("Root");
        // The deeper match stands under the first child, so a plain depth-first search would
        // return it before the direct one.
        var deep = root.AddChild("Left").AddChild("Wanted");
        var near = root.AddChild("Wanted");
        Assert.Same(near, root.FindDeepChild("Wanted"));
        near.Destroy();
        // The destroyed child must be passed over at once, without a frame in between.
        Assert.Same(deep, root.FindDeepChildRegex("^Want"));
        Assert.Null(root.FindDeepChild("None"));

        using var log = new LogLines();
        root.DumpChildren();
        Assert.Equal(["+'Root'", "  +'Left'", "    +'Wanted'"], log.Lines);
    }

    [Fact]
    public void Rectangles_grow_around_their_pivot()
    {
        var rect = Scene.AddRect("Panel").AddChild("Box").Rect;
        var (left, right) = (rect.OffsetMin.X, rect.OffsetMax.X);
        rect.SetWidth(120);
        // The width grows from 100 to 120 around a middle pivot, so each side moves by 10.
        Assert.Equal((left - 10, right + 10), (rect.OffsetMin.X, rect.OffsetMax.X));
        rect.SetLeftTopPosition(new Vector2(5, 7));
        // Adding the rectangle's own edges to its position gives its left and top edges as the
        // parent sees them.
        Assert.Equal((5, 7), (rect.LocalPosition.X + rect.Rect.Min.X, rect.LocalPosition.Y + rect.Rect.Max.Y));
    }
}
