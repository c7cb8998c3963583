/*
 * Checks the spectators of the running scene by the blend shape weights, materials and active
 * flags of their figures. FindFigures returns them in the order of the scene, the home half first,
 * and the tests split the list at audiencePerTeam. After a call to the AudienceController the host
 * is stepped on, as weights change over the following frames. Gestures and clothes vary from
 * figure to figure, so many checks accept a range instead of an exact count.
 */
using Zendria.Client.MatchScene.Visuals.Crowd;
using Zendria.Engine.Graphics3D;
using static Zendria.Client.MatchScene.Visuals.Crowd.AudienceController;

namespace Zendria.Client.MatchScene.Tests.Visuals;

public sealed class CrowdTests
{
    /// <summary>
    /// Numbers of the blend shapes in the figures' mesh, as GetBlendShapeWeight takes them.
    /// </summary>
    private const int HandsUp = 0, Sway = 1, Waving = 2, Clap = 3;

    [Fact]
    public void Everybody_cheers_for_his_own_time_and_calms_down()
    {
        using var game = new SceneFixture();
        game.Until(MatchState.Intro);
        var crowd = SceneFixture.Scene.audienceController;
        var figures = FindFigures(game);
        Assert.Equal(figures.Count, 2 * crowd.audiencePerTeam);
        // The small excess over 10 leaves room for rounding.
        Assert.All(figures, figure => Assert.InRange(figure.GetBlendShapeWeight(Sway), 0, 10.01f));

        crowd.CheerMix(true, true, 3, 0.3f, STAND_UP_STATE, HANDS_UP_STATE, APPLAUD_STATE, 0.5f, 0.75f);
        game.Host.Step(60);
        // Three gestures are mixed, so a share has to clap and not the whole crowd: of 80 figures
        // at least 10 and at most 40.
        Assert.InRange(figures.Count(figure => figure.GetBlendShapeWeight(Clap) > 35), figures.Count / 8, figures.Count / 2);

        // The applause has to fade before the next cheer, or its remains would mix with what is
        // measured there.
        crowd.ResetToIdle(true, true);
        game.Host.Step(60);
        crowd.Cheer(true, false, 5, 0.3f, HANDS_UP_STATE);
        game.Host.Step(60);
        Assert.All(figures.Take(crowd.audiencePerTeam), figure => Assert.InRange(figure.GetBlendShapeWeight(HandsUp), 89, 101));
        Assert.All(figures.Skip(crowd.audiencePerTeam), figure => Assert.Equal(0, figure.GetBlendShapeWeight(HandsUp)));
        game.Host.Step(60 * 3 + 30);
        // 270 steps after the cheer began, at least one figure has lowered its arms and at least
        // one hasn't, which shows that they don't stop together. After 120 more steps nobody may
        // have them up.
        var tired = figures.Take(crowd.audiencePerTeam).Count(figure => figure.GetBlendShapeWeight(HandsUp) < 80);
        Assert.InRange(tired, 1, crowd.audiencePerTeam - 1);
        game.Host.Step(120);
        Assert.All(figures, figure => Assert.Equal(0, figure.GetBlendShapeWeight(HandsUp)));
    }

    [Fact]
    public void A_sparse_crowd_is_every_second_one_and_an_odd_one_stays_seated()
    {
        using var game = new SceneFixture();
        game.Until(MatchState.Intro);
        var last = FindFigures(game)[^1];
        // Leaves an odd number of figures, so that the second controller finds one without a
        // partner and reports it.
        last.Object.Destroy();
        var crowd = game.Host.App.Scenes.Active.Add("Second crowd").AddComponent<AudienceController>();
        crowd.Prepare();
        Assert.Contains(game.Host.Errors, static error => error.Text.StartsWith("Audience member count isn't an even number!", StringComparison.Ordinal));
        var figures = FindFigures(game);
        var density = SettingsManager.Instance["video.crowdDensity"];
        try
        {
            Choose(Settings.CrowdDensity.Sparse);
            // Of two neighbours the first stays.
            Assert.Equal([true, false, true, false], figures.Take(4).Select(static figure => figure.Object.ActiveSelf));
            Choose(Settings.CrowdDensity.Off);
            // The last figure belongs to no pair, so even Off leaves it visible, while the flags
            // go.
            Assert.Same(figures[^1], Assert.Single(figures, static figure => figure.Object.ActiveSelf));
            Assert.False(Flags(game).ActiveSelf);
        }
        finally
        {
            // The settings are shared beyond this test, so they are set to Normal even if a check
            // fails.
            Choose(Settings.CrowdDensity.Normal);
        }

        // The order counts: the setting is written, GamePrefs reads it, and then the crowd is
        // updated from there.
        void Choose(Settings.CrowdDensity chosen)
        {
            density.AsInt = (int)chosen;
            GamePrefs.ReadSettings();
            crowd.UpdateDensity();
        }
    }

    [Fact]
    public void About_half_of_a_calm_crowd_waves_and_nobody_does_while_he_cheers()
    {
        using var game = new SceneFixture();
        game.Until(MatchState.Intro);
        var figures = FindFigures(game);
        SceneFixture.Scene.audienceController.ResetToIdle(true, true);
        game.Host.Step(60);
        // Of 100 figures 40 to 60 have to wave; a weight above 50 counts as waving.
        Assert.InRange(figures.Count(static figure => figure.GetBlendShapeWeight(Waving) > 50), figures.Count * 2 / 5, figures.Count * 3 / 5);

        SceneFixture.Scene.audienceController.Cheer(true, true, 5, 0, HANDS_UP_STATE);
        game.Host.Step(60);
        Assert.All(figures, static figure => Assert.Equal(0, figure.GetBlendShapeWeight(Waving)));
    }

    [Fact]
    public void Supporters_show_their_side_beside_clothes_of_their_own()
    {
        using var game = new SceneFixture();
        game.Until(MatchState.Intro);
        var half = SceneFixture.Scene.audienceController.audiencePerTeam;
        var clothes = FindFigures(game).ConvertAll(static figure => figure.Material);
        // Many different clothes are wanted, but repetitions are allowed: at least as many colours
        // as one side has figures.
        Assert.InRange(clothes.DistinctBy(static material => material.GetColor("_RemapR")).Count(), half, 2 * half);
        foreach (var (side, color) in new[] { (clothes.Take(half), SceneFixture.Scene.homePrimaryColor), (clothes.Skip(half), SceneFixture.Scene.awayPrimaryColor) })
        {
            // A scarf or a cap makes a fan, and one of them is enough for the sum to exceed 0.
            var fans = side.Where(static material => material.GetFloat("_Scarf") + material.GetFloat("_Cap") > 0).ToList();
            // At least three quarters are fans, yet somebody has to come without a sign of his
            // side.
            Assert.InRange(fans.Count, half * 3 / 4, half - 1);
            Assert.All(fans, fan => Assert.Equal(color, fan.GetColor("_FanColor")));
            Assert.InRange(fans.Count(static fan => fan.GetFloat("_Cap") > 0), half / 10, half / 5);
        }
        var flags = Flags(game).GetComponentsInChildren<SkinnedMeshRenderer>();
        Assert.Equal(SceneFixture.Scene.homePrimaryColor, flags[0].Material.GetColor("_RemapR"));
        Assert.Equal(SceneFixture.Scene.awayPrimaryColor, flags[^1].Material.GetColor("_RemapR"));
    }

    private static SceneObject Flags(SceneFixture game) => game.Host.App.Scenes.Active.FindPath("/Decorations/Flags")!;

    /// <summary>
    /// Hidden figures are included, or the density test couldn't count whom the crowd has switched
    /// off.
    /// </summary>
    private static List<SkinnedMeshRenderer> FindFigures(SceneFixture game) =>
        game.Host.App.Scenes.Active.FindPath("/Decorations/Publika")!.GetComponentsInChildren<SkinnedMeshRenderer>(includeInactive: true);
}
