/*
 * Answers every request before the call returns, with false, null, an empty text or a failure. It
 * holds no state, so PlatformServices can let one instance stand for several services.
 */
namespace Zendria.Engine.Platform;

/// <summary>A desktop: every service that only a phone has says that it isn't available.</summary>
public sealed class NoPhone : IPushService, IAdService, ISocialNetwork, IShareSheet, ILinkShortener
{
    /// <summary>
    /// No handler is kept, because nothing here ever raises the event.
    /// </summary>
    public event Action<string>? TokenReceived { add { } remove { } }

    public event Action<IReadOnlyDictionary<string, string>>? MessageReceived { add { } remove { } }

    public event Action<string>? LinkReceived { add { } remove { } }

    public bool IsShowing => false;

    public bool IsAvailable => false;

    public void Start(Action<bool> completed) => completed(false);

    public void Subscribe(string topic) { }

    public bool IsReady(string placement) => false;

    public void Show(string placement, string viewer, Action<AdResult> completed) => completed(AdResult.Failed);

    public void SignIn(Action<SignedInUser?> completed) => completed(null);

    public void FindInvitation(Action<string> completed) => completed("");

    public void Invite(string title, string message, Action<string> completed) => completed("");

    public bool Share(string title, string subject, string text) => false;

    /// <summary>
    /// The refusal lies in the task: the call itself doesn't throw, the caller meets the exception
    /// on awaiting.
    /// </summary>
    public Task<ShortLink> Shorten(Uri link, bool guessable) => Task.FromException<ShortLink>(new NotSupportedException("There is no deep-link service."));
}
