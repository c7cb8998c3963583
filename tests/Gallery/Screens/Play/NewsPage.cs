/*
 * Plays two pieces of news on top of PlayPage's home: a friend request, which is dismissed, and a
 * match request, which stays open. Raise queues an event as the backend's client would, and
 * OpenBanner follows it from the banner to the dialog.
 */
using Zendria.Client;
using Zendria.Client.Backend;
using Zendria.Core.Records.People;

namespace Zendria.Gallery.Screens.Play;

/// <summary>What friends want reaches the user at home, and he answers it there.</summary>
internal sealed class NewsPage : IGalleryScene
{
    private readonly PlayPage _home = new();

    public string Name => "Screens/News";

    private static DialogManager Dialogs => UIManager.DialogMgr;

    public void Build(Scene scene) => _home.Build(scene);

    public void Script(GalleryScript script)
    {
        script.Until("the screen is shown", static () => UIManager.instance!.CurrentPanel?.Tab.tabName == "play" && !UIManager.Fader.IsAnimating);
        script.Do("somebody wants to be a friend", static () => Raise(MasterClient.ClientEventType.FriendRequestReceived, "Bartholomew the Third"));
        OpenBanner(script);
        script.Do("not now", static () => Dialogs.CancelAll());
        // The first box must be gone before the second event, or OpenBanner's last wait would be
        // met by the old dialog.
        script.Until("the box is gone", static () => !Dialogs.DialogActive && Dialogs.ActiveDialogUID < 0);
        script.Do("a friend wants to play", static () => Raise(MasterClient.ClientEventType.MatchRequestReceived, "Igor"));
        OpenBanner(script);
    }

    private static void OpenBanner(GalleryScript script)
    {
        // The banner is fully out once it has moved down by its own height. Without a banner the
        // comparison with null is false, and the wait goes on.
        script.Until("a banner tells it", static () => Banner?.Rect.AnchoredPosition.Y <= -UIManager.Notifications.height);
        script.Do("open it", static () => UIManager.Notifications.OnActivateNotification());
        script.Until("it can be answered", static () => Dialogs.DialogActive);
    }

    private static SceneObject? Banner => UIManager.Notifications.Object.Children.FirstOrDefault(static box => box.ActiveSelf);

    private static void Raise(MasterClient.ClientEventType type, string name) =>
        StaticData.EnqeueueMasterClientEvent(new(type, data: new SimpleUser { UserID = name, Name = name }));
}
