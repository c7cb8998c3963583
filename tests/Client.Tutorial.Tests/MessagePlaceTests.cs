/*
 * Plays tutorial pages of the gallery in windows of several shapes and gathers complaints about
 * where the message bubble stands. The tests hand a look function to Follow, which builds the
 * page, runs its script frame by frame and calls the function a while after a moment was
 * photographed. The look functions read the live panel through Runner; two tests want nothing back
 * from them, the one about the crest at least one hit.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Labels;
using Zendria.Client.Services.Localisation;
using Zendria.Client.Tutorial;
using Zendria.Gallery.Shell;

namespace Zendria.Client.Tutorial.Tests;

/// <summary>Follows all lessons and guides in windows of many shapes, and looks at what their messages cover.</summary>
public sealed class MessagePlaceTests
{
    public static TheoryData<string, int, int, string> Windows
    {
        get
        {
            var data = new TheoryData<string, int, int, string>();
            foreach (var page in new[] { "Tutorial/First match", "Tutorial/Newcomer", "Tutorial/Tours", "Tutorial/Guides" })
            foreach (var (width, height) in new[] { (540, 960), (600, 800), (1024, 768), (1600, 900) })
            foreach (var language in new[] { "en", "pl" }) data.Add(page, width, height, language);
            return data;
        }
    }

    /// <summary>
    /// Asked anew at each use, since a page may move between front end and match. A match's runner
    /// goes first; without one the hub must be there, or this throws.
    /// </summary>
    private static TutorialRunner Runner => MatchDirector.Instance?.tutRunner ?? UIManager.instance!.tutorialRunner;

    [Theory]
    [MemberData(nameof(Windows))]
    public void No_message_covers_what_it_speaks_of(string name, int width, int height, string language)
    {
        var covered = Follow(name, width, height, language, FindCovered);
        Assert.True(covered.Count == 0, string.Join('\n', covered));
    }

    [Theory]
    [InlineData("Tutorial/Guides", 540, 960)]
    [InlineData("Tutorial/Guides", 1280, 720)]
    [InlineData("Tutorial/Tours", 540, 960)]
    [InlineData("Tutorial/Tours", 1280, 720)]
    public void Whoever_is_told_to_click_here_sees_an_arrow_or_the_button_beside_it(string name, int width, int height)
    {
        var far = Follow(name, width, height, "en", FindFar);
        Assert.True(far.Count == 0, string.Join('\n', far));
    }

    [Fact]
    public void An_arrow_leads_over_the_small_crest_to_the_name_that_is_to_be_changed() =>
        Assert.NotEmpty(Follow("Tutorial/Newcomer", 1280, 720, "en", static moment =>
            Runner.MessagePanel is var panel && panel.txtMessage.Text == LocMan.Get("TUT_PMATCH_01") && panel.imgArrow.Enabled ? [moment] : []));

    private static List<string> Follow(string name, int width, int height, string language, Func<string, IEnumerable<string>> look)
    {
        using var host = new CleanGame(width, height);
        host.App.Scenes.Lasting.Add("Texts").AddComponent<LocMan>(texts => texts.DefaultLanguageTag = language);
        var page = GalleryScenes.Find(name)!;
        host.App.Scenes.Load(scene =>
        {
            page.Build(scene);
            // In his first match, everybody meets the game's own team: where a message stands depends on the names.
            StaticData.launchTeamAway = null;
        });
        host.Step(30);
        var found = new List<string>();
        // A name may come back while the message is there already.
        const int later = 25;
        // A photograph sets the countdown to 25 and the loop lowers it once a pass, so look runs
        // when it reaches 0. A new photograph within that time starts the count again, and the
        // earlier moment is then not looked at.
        var (shown, frames) = ("", 0);
        var script = new GalleryScript { Photographed = moment => (shown, frames) = (moment, later) };
        page.Script(script);
        for (var player = new ScriptPlayer(host.App, script); !player.IsDone; host.Step())
        {
            player.Advance();
            if (frames > 0 && --frames == 0) found.AddRange(look(shown));
        }
        return found;
    }

    private static IEnumerable<string> FindFar(string moment)
    {
        // A tall window has one button between the message and the ringed one.
        const float near = 200;
        var panel = Runner.MessagePanel;
        // Distance matters just where a ring stands alone: an arrow already leads to the target,
        // and with NEXT offered the user can go on without pressing it.
        if (!panel.imgRing.Enabled || panel.imgArrow.Enabled || panel.IsNextOffered) yield break;
        var (bubble, ring) = (panel.panelTransform.WorldArea, panel.imgRing.Object.Rect.WorldArea);
        // World areas are in pixels while near is in canvas units, hence the factor: at a scale of
        // 0.5 the bubble is grown by 100 pixels before it has to meet the ring.
        if (!bubble.Grow(near * panel.myCanvas.ScaleFactor).Overlaps(ring)) yield return $"{moment}, {ring} far from {bubble}: {panel.txtMessage.Text}";
    }

    private static IEnumerable<string> FindCovered(string moment)
    {
        if (!moment.StartsWith("step", StringComparison.Ordinal)) yield break;
        var panel = Runner.MessagePanel;
        var (bubble, text) = (panel.panelTransform.WorldArea, panel.txtMessage.Text);
        // Corners 0 and 2 lie opposite each other and span the target's rectangle. With any other
        // number of corners than four the pattern fails and this check is left out.
        if (Runner.blockerPanel!.corners is [var low, _, var high, _] && bubble.Overlaps(new Rect(low, high - low))) yield return $"{moment}, its target: {text}";
        foreach (var part in Runner.Spared)
            if (bubble.Overlaps(part)) yield return $"{moment}, {part} under {bubble}: {text}";
        // A smaller window lacks the room. A message or its tail may touch a plate's rim, but neither the name nor its sign.
        const float rim = 6;
        if (panel.App.Graphics.Width >= 1600 && MatchDirector.Instance is { } match)
        {
            var tail = FindTail(panel);
            // A plate counts once its alpha is above 0.5. It is shrunk by the rim first, and then
            // neither the bubble nor a point of the tail may lie in it.
            foreach (var label in match.Object.Scene.Roots.SelectMany(static root => root.GetComponentsInChildren<PlayerNameLabelController>()))
                if (label.backgroundPanel.Object.GetComponent<CanvasGroup>()!.Alpha > 0.5f && label.backgroundPanel.Object.Rect.WorldArea.Grow(-rim) is var plate && (bubble.Overlaps(plate) || tail.Any(plate.Contains)))
                    yield return $"{moment}, {label.txtPlayerName.Text}: {text}";
        }
        // Place plays no part here: a popup's word that is still larger than a tenth of its size
        // is reported wherever it stands.
        foreach (var word in MatchDirector.Instance?.popupContainer.GetComponentsInChildren<PopupController>() ?? [])
            if (word.Transform.LocalScale.X > 0.1f) yield return $"{moment}, {word.myText?.Text} is still told: {text}";
    }

    /// <returns>Points along its middle. None for an arrow to what has to be pressed.</returns>
    private static Vector2[] FindTail(TutorialPanelController panel)
    {
        const int count = 100;
        if (panel is not { IsNextOffered: true, imgArrow: { Enabled: true, Object.Rect: var tail } }) return [];
        // The points run from the lower edge to 99% of the height in the tail's own space; ToWorld
        // then takes its turn and scale into account.
        var points = Enumerable.Range(0, count).Select(i => tail.ToWorld(new(tail.Rect.Center.X, tail.Rect.Min.Y + tail.Rect.Height * i / count, 0)));
        return [.. points.Select(static point => new Vector2(point.X, point.Y))];
    }
}
