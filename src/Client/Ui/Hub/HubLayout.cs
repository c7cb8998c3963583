using SkiaSharp;
using Zendria.Client.Tutorial;
using Zendria.Engine.Audio;

namespace Zendria.Client.Ui;

/// <summary>Builds a hub with all that every scene has, from the ground up: background, screens, tab bar, dialogs, banners, curtain.</summary>
public static class HubLayout
{
    private const float FaderSpeed = 2.6f;

    /// <summary>The hub of the front end. <paramref name="addScreens"/> gets it before it is created.</summary>
    public static UIManager BuildFrontEnd(Scene scene, Action<UIManager> addScreens)
    {
        var canvas = AddCanvas(scene);
        var hub = canvas.AddGroup("Hub").AddComponent<UIManager>();
        // Among the screens: one that loads may lift it in front of the others.
        var background = AddBackground(hub.Object);
        (hub.backgroundImage, hub.backShutter) = (background.GetComponentInChildren<Image>(), background.GetComponent<Shutter>());
        hub.tabSwitcher = TabBarLayout.Add(canvas);
        hub.transitionBridge = canvas.AddGroup("Bridge");
        hub.transitionBridge.SetActive(false);
        addScreens(hub);
        AddServices(hub, canvas);
        // Before the dialogs: they wait for answers, too.
        ConnectionSign.Add(canvas);
        SilentSearch.Add(canvas);
        return hub;
    }

    /// <summary>The hub of a match: no screens, but the tutorial, dialogs, banners and the curtain.</summary>
    public static UIManager BuildMatch(Scene scene)
    {
        var canvas = AddCanvas(scene);
        var hub = canvas.AddGroup("Hub").AddComponent<UIManager>(static hub => hub.gameplayMode = true);
        AddServices(hub, canvas);
        return hub;
    }

    /// <summary>Adds a screen, which fills the canvas.</summary>
    public static T AddScreen<T>(this UIManager hub, string name, int index = 0, int layer = 0) where T : ManagedPanel, new()
    {
        var node = hub.Object.AddGroup(name);
        node.AddComponent<CanvasGroup>();
        node.AddComponent<UITab>(tab =>
        {
            tab.tabName = name;
            tab.tabIndex = index;
            tab.tabLayer = layer;
            tab.speed = 3.5f;
        });
        return node.AddComponent<T>();
    }

    private static SceneObject AddCanvas(Scene scene) => scene.AddRect("Interface").AddComponent<Canvas>().Object;

    private static SceneObject AddBackground(SceneObject hub)
    {
        var background = hub.AddGroup("Background");
        background.AddComponent<CanvasGroup>();
        background.AddComponent<Shutter>();
        background.AddImage("Image", new Sprite(PaintBackground()))
            .Centered(Anchor.Center, 0, 0, UIManager.BackgroundSize, UIManager.BackgroundSize);
        return background;
    }

    private static PaintedTexture PaintBackground()
    {
        const int size = (int)UIManager.BackgroundSize;
        return PaintedTexture.Create("Background", size, size, static canvas => SkyGround.PaintOn(canvas, SKRect.Create(size, size)));
    }

    private static void AddServices(UIManager hub, SceneObject canvas)
    {
        hub.tutorialRunner = TutorialLayout.Add(canvas);
        hub.dlgMgr = canvas.AddGroup("Dialogs").AddComponent<DialogManager>();
        hub.notificationMgr = canvas.AddGroup("Banners").AddComponent<NotificationManager>();
        hub.fader = canvas.AddGroup("Fader").AddComponent<FaderPanelController>(fader =>
            (fader.speed, fader.audioFadingMixer) = (FaderSpeed, hub.App.Audio));
        hub.Sounds = InterfaceSounds.Shipped;
        hub.guiAudio = hub.Object.AddComponent<AudioSource>(static source => source.Group = "UI");
        hub.clickAudio = hub.Object.AddComponent<AudioSource>(static source => source.Group = "UI");
    }
}
