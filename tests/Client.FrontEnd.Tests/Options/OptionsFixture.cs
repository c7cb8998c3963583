/*
 * Builds a hub with the settings, replays, about and debug screens, and plain test screens for
 * login and play, then steps once so that it is ready. Tests open a screen by its tab name and
 * answer the boxes that it raises. The panels are found through the static UIManager, so the
 * helpers that read them are static too.
 */
using Zendria.Client.DevTools;
using Zendria.Client.FrontEnd.Options;
using Zendria.Client.FrontEnd.Replays;
using Zendria.Client.Services.Localisation;

namespace Zendria.Client.FrontEnd.Tests.Options;

/// <summary>The settings and what lies behind them, in a hub without a session.</summary>
internal sealed class OptionsFixture : IDisposable
{
    private readonly HeadlessHost _host;

    /// <param name="host">Of a backend; left out, there is none.</param>
    public OptionsFixture(HeadlessHost? host = null)
    {
        // A host that is passed in is used as it is, and Dispose ends it just like one made here.
        _host = host ?? new CleanGame();
        _host.App.Scenes.Load(static scene =>
        {
            scene.Add("Texts").AddComponent<LocMan>();
            HubLayout.BuildFrontEnd(scene, static hub =>
            {
                hub.AddScreen<TestScreen>("login", layer: 1);
                hub.AddScreen<TestScreen>("play");
                hub.AddScreen<SettingsPanel>("settings", layer: 1);
                hub.AddScreen<ReplaysPanel>("replays", layer: 2);
                hub.AddScreen<AboutPanel>("about", layer: 2);
                hub.AddScreen<DebugFlagsPanel>("debug-flags", layer: 3);
            });
        });
        _host.Step();
    }

    public HeadlessHost Host => _host;

    public static string Screen => UIManager.instance?.CurrentPanel?.Tab.tabName ?? "";

    private static DialogManager Dialogs => UIManager.DialogMgr;

    public static T Find<T>(string name) where T : ManagedPanel => UIManager.FindPanel<T>(name)!;

    public void Open(string name)
    {
        // Starts from "play" each time, so that the opened screen lies on top of it and going back
        // leads there.
        UIManager.SwitchToPanel("play");
        _host.Step(20);
        UIManager.PushPanel(name);
        _host.StepUntil(() => Screen == name && !UIManager.IsTransitioningPanels);
    }

    /// <summary>The text of the open box, after which it is answered; none without a box.</summary>
    public string? Answer(DialogManager.DialogResult answer)
    {
        _host.Step(40);
        if (!Dialogs.DialogActive) return null;
        // Read before the answer, since answering closes the box. The waits around it give a box
        // time to open and the next one time to follow.
        var text = Read("Message");
        switch (answer)
        {
            case DialogManager.DialogResult.Yes: Dialogs.OnQuestionBoxYes(); break;
            case DialogManager.DialogResult.No: Dialogs.OnQuestionBoxNo(); break;
            default: Dialogs.OnMessageBoxOK(); break;
        }
        _host.Step(40);
        return text;
    }

    public static string Read(string name) => HubFixture.ReadText(Dialogs, name) ?? "";

    public void Dispose() => _host.Dispose();
}
