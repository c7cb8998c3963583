using Zendria.Client.FrontEnd.Social.Divisions;
using Zendria.Client.FrontEnd.Social.Standings;
using Zendria.Client.FrontEnd.Social.Tables;
using Zendria.Client.Services.Localisation;
using Zendria.Client.Tests.Services;
using Zendria.Client.Tests.Ui;
using Zendria.Gallery.Screens;

namespace Zendria.Client.Tests.FrontEnd.Social;

/// <summary>The screens of a season between a home and a log-in that do nothing.</summary>
internal sealed class SeasonScreens : IDisposable
{
    public SeasonScreens(Action<SampleSession>? prepare = null)
    {
        // This flag is static, so a value left by other code would carry over; it is set before
        // the scene is built.
        StaticData.introMode = false;
        SampleSession? session = null;
        Host.App.Scenes.Load(scene =>
        {
            scene.Add("Texts").AddComponent<LocMan>();
            session = SampleSession.Open(scene);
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
            });
        });
        // `Load` has to run the callback before it returns; otherwise the session is still null
        // here.
        Session = session ?? throw new InvalidOperationException("The scene wasn't built.");
        // Runs before the first step and before the panels are initialised, so they start from the
        // prepared session.
        prepare?.Invoke(Session);
        Host.Step();
        // A panel is made active for its initialisation, with a step before and after it, and then
        // hidden again, so that `SwitchToPanel` starts with the panels of this loop inactive.
        foreach (var screen in Hub.panels.Values)
        {
            screen.Object.SetActive(true);
            Host.Step();
            screen.Initialize(initial: true, cold: true);
            Host.Step();
            screen.Object.SetActive(false);
        }
        UIManager.SwitchToPanel("play");
        Wait(1);
    }

    public HeadlessHost Host { get; } = new();

    public SampleSession Session { get; }

    public ReportNotes Reports { get; } = [];

    /// <summary>
    /// A missing runner or blocker panel makes the left side null, which counts as not blocked.
    /// </summary>
    public static bool IsBlocked => Hub.tutorialRunner?.blockerPanel?.Object.ActiveSelf == true;

    public static string Current => Hub.CurrentPanel?.Tab.tabName ?? "";

    private static UIManager Hub => UIManager.instance!;

    /// <summary>
    /// `Single` throws if the hub has no panel of this type or more than one.
    /// </summary>
    public static T Find<T>() where T : ManagedPanel => Hub.panels.Values.OfType<T>().Single();

    /// <summary>What the shown label of this name says.</summary>
    public static string? Read(Component part, string name) => HubFixture.ReadText(part, name);

    /// <summary>Whether the button that leads on can be seen.</summary>
    public static bool CanContinue(Component screen) => screen.Object.GetComponentsInChildren<Shutter>(includeInactive: true).Find(static shutter => shutter.Object.Name == "Next")!.IsOpen;

    /// <summary>
    /// One second is 60 steps, and fractions go to the nearest step: 0.33 seconds is 19.8, so 20
    /// steps.
    /// </summary>
    public void Wait(float seconds) => Host.Step((int)MathF.Round(seconds * 60));

    /// <summary>
    /// Errors the host collected fail the test here, even if its own assertions passed. The
    /// highlight and the two boundaries are static and outlive the fixture, so they are put back
    /// for the next test.
    /// </summary>
    public void Dispose()
    {
        Assert.Empty(Host.Errors);
        Reports.Dispose();
        Host.Dispose();
        (GroupScoreItem.HighlightedID, GroupScoreItem.PromotionStart, GroupScoreItem.RelegationStart) = ("", -1, -1);
    }
}
