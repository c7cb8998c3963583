/*
 * Opens the result screen from the gallery's scenes and measures where its parts lie. Open loads
 * the scene for an outcome and hands back its panel; the tests then step through the entrance and
 * compare areas in the window's coordinates. Each test makes its own CleanGame, so no window size
 * or scene is carried over.
 */
using Zendria.Client.Foundation;
using Zendria.Client.FrontEnd.PostMatch;
using Zendria.Gallery.Shell;

namespace Zendria.Client.FrontEnd.Tests.PostMatch;

public sealed class ResultTests
{
    [Theory]
    [InlineData("lost", "Comfort")]
    [InlineData("lost", "Pack")]
    [InlineData("won", "Pack")]
    public void Nothing_is_cut_at_a_tall_windows_edge_while_the_result_comes(string outcome, string name)
    {
        using var host = new CleanGame();
        var screen = Open(host, outcome);
        // The limits start the wrong way round, so that the first part found sets both. If no part
        // is ever found, least stays above most and the test fails instead of passing unseen.
        var (least, most) = (540f, 0f);
        for (var i = 0; i < 1000; i++)
        {
            host.Step();
            foreach (var shown in screen.Object.GetComponentsInChildren<Shutter>().Where(part => part.Object.Name == name && part.Object.ActiveInHierarchy))
            {
                var area = shown.Object.Rect.WorldArea;
                (least, most) = (Math.Min(least, area.Min.X), Math.Max(most, area.Max.X));
            }
        }
        // Nothing is painted at the very edge of these.
        Assert.True(least < most && least >= -1 && most <= 541, $"{least} to {most}");
    }

    [Theory]
    [InlineData("lost on penalties", "Penalty shootout")]
    [InlineData("opponent left", "Ember Foxes left the match.")]
    public void How_a_match_ended_stands_below_its_score(string outcome, string remark)
    {
        using var host = new CleanGame();
        var screen = Open(host, outcome);
        host.Step(300);
        var (score, abort) = (screen.Object.FindDeepChild("Score")!, screen.Object.FindDeepChild("Abort")!);
        Assert.Equal(remark, abort.GetComponentInChildren<Label>()?.Text);
        // Y grows upwards, so the remark's top must lie under the score's bottom.
        Assert.True(abort.Rect.WorldArea.Max.Y < score.Rect.WorldArea.Min.Y);
    }

    [Theory]
    [InlineData("lost")]
    [InlineData("won")]
    public void In_a_window_that_turned_the_captains_are_as_large_as_if_it_always_had_this_shape(string outcome)
    {
        // One window has the wide shape from the start, the other gets it after the entrance is
        // over. Comparing the lists also compares how many captains there are.
        Assert.Equal(Measure(1600, 900), Measure(540, 960));

        List<float> Measure(int width, int height)
        {
            using var host = new CleanGame();
            host.Resize(width, height);
            var screen = Open(host, outcome);
            host.Step(900);
            host.Resize(1600, 900);
            host.Step(120);
            return [.. screen.Object.GetComponentsInChildren<CaptainFilm>().Select(static captain => MathF.Round(captain.Object.Rect.WorldArea.Height))];
        }
    }

    private static PostMatchPanel Open(CleanGame host, string outcome)
    {
        host.App.Scenes.Load(GalleryScenes.Find($"Screens/PostMatch, {outcome}")!.Build);
        // The scene needs a step before its panel can be looked up.
        host.Step();
        return UIManager.instance!.Object.GetComponentInChildren<PostMatchPanel>()!;
    }
}
