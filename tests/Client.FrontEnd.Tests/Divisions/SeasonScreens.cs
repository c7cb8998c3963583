/*
 * Gives the season tests a signed-in game with the score and division screens, and with plain
 * TestScreens for login, play and user-profile. The base constructor builds the hub; then prepare
 * may change the session, each screen is initialised once, and play is shown. The static helpers
 * read the state through UIManager.instance, so they see whichever hub is current.
 */
using Zendria.Client.FrontEnd.Divisions;
using Zendria.Client.FrontEnd.Standings;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Client.FrontEnd.Tests.Divisions;

/// <summary>The screens of a season between a home and a log-in that do nothing.</summary>
internal sealed class SeasonScreens : SignedInFixture
{
    public SeasonScreens(Action<SampleSession>? prepare = null) : base(static (scene, _) =>
        HubLayout.BuildFrontEnd(scene, static hub =>
        {
            hub.AddScreen<TestScreen>("login", layer: 1);
            hub.AddScreen<TestScreen>("play");
            hub.AddScreen<TestScreen>("user-profile", layer: 3);
            hub.AddScreen<GroupPanel>("group-scores", layer: 1);
            hub.AddScreen<DivisionsPanel>("divisions", layer: 2);
            hub.AddScreen<NuScoresPanel>("new-scores", layer: 1);
            hub.AddScreen<GlobalScoresPanel>("global-scores", layer: 2);
            hub.AddScreen<ScoresPanel>("scores", layer: 2);
        }))
    {
        // Comes before Initialize, so that the screens already find the changed session.
        prepare?.Invoke(Session);
        Host.Step();
        foreach (var screen in Hub.panels.Values)
        {
            // Each screen is active for one step before Initialize and one after it, then hidden,
            // so that only play is left in sight.
            screen.Object.SetActive(true);
            Host.Step();
            screen.Initialize(initial: true, cold: true);
            Host.Step();
            screen.Object.SetActive(false);
        }
        UIManager.SwitchToPanel("play");
        Wait(1);
    }

    public ReportNotes Reports { get; } = [];

    /// <summary>
    /// A hub without a runner or blocker counts as not blocked.
    /// </summary>
    public static bool IsBlocked => Hub.tutorialRunner?.blockerPanel?.Object.ActiveSelf == true;

    private static UIManager Hub => UIManager.instance!;

    /// <summary>What the shown label of this name says.</summary>
    public static string? Read(Component part, string name) => HubFixture.ReadText(part, name);

    /// <summary>Whether the button that leads on can be seen.</summary>
    public static bool CanContinue(Component screen) => screen.Object.GetComponentsInChildren<Shutter>(includeInactive: true).Find(static shutter => shutter.Object.Name == "Next")!.IsOpen;

    /// <summary>
    /// Sixty steps make a second, so 4.5 gives 270.
    /// </summary>
    public void Wait(float seconds) => Host.Step((int)MathF.Round(seconds * 60));

    public override void Dispose()
    {
        // Errors that the host gathered fail a test here, even if its own checks have passed.
        Assert.Empty(Host.Errors);
        base.Dispose();
    }
}
