using Zendria.Client.Services.Localisation;
using Zendria.Client.Tests.Ui;
using Zendria.Gallery.Screens;

namespace Zendria.Client.Tests.FrontEnd.Social;

/// <summary>The screens about other users for somebody with ten friends.</summary>
internal sealed class SocialFixture : IDisposable
{
    private readonly UIManager _hub;

    public SocialFixture()
    {
        SampleSession? session = null;
        UIManager? made = null;
        Host.App.Scenes.Load(scene =>
        {
            scene.Add("Texts").AddComponent<LocMan>();
            session = SampleSession.Open(scene).AddFriends();
            // The hub is handed out through this callback, so it is kept here for `Shown` and
            // `Open`.
            SocialScreens.Build(scene, "play", addOthers: hub => (made = hub).AddScreen<TestScreen>("play"));
        });
        (Session, _hub) = (session, made) is ({ } first, { } second) ? (first, second) : throw new InvalidOperationException("The scene wasn't built.");
        Settle();
    }

    public HeadlessHost Host { get; } = new();

    public SampleSession Session { get; }

    public string Shown => _hub.CurrentPanel?.Tab.tabName ?? "";

    public T Open<T>(string name, string? id = null) where T : ManagedPanel
    {
        // Without an id the panel gets null instead of an empty dictionary.
        UIManager.PushPanel(name, id is null ? null : new Dictionary<string, object?> { ["id"] = id });
        Settle();
        // Inactive objects are searched too, so a result doesn't prove that the panel is visible;
        // `Shown` tells that.
        return _hub.Object.GetComponentInChildren<T>(includeInactive: true)!;
    }

    /// <summary>How often the backend was asked for something.</summary>
    public int Count(string call) => Session.SocialCalls.Count(made => made == call);

    public void Settle() => Host.Step(90);

    public void Dispose() => Host.Dispose();
}
