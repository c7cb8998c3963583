using Zendria.Gallery.Screens.People;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Client.FrontEnd.Tests;

/// <summary>The screens about other users for somebody with ten friends.</summary>
internal sealed class SocialFixture : SignedInFixture
{
    public SocialFixture() : base(static (scene, session) =>
    {
        session.AddFriends();
        SocialScreens.Build(scene, "play", addOthers: static hub => hub.AddScreen<TestScreen>("play"));
    }) => Settle();

    public T Open<T>(string name, string? id = null) where T : ManagedPanel
    {
        UIManager.PushPanel(name, id is null ? null : new Dictionary<string, object?> { ["id"] = id });
        Settle();
        return Find<T>();
    }

    /// <summary>How often the backend was asked for something.</summary>
    public int Count(string call) => Session.SocialCalls.Count(made => made == call);

    public void Settle() => Host.Step(90);
}
