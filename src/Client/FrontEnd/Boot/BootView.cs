/*
 * Builds the controls of the first screen on a TitleView and switches them between two states:
 * waiting, with the ball and a line of text, or failed, with the retry button. The public methods
 * for this all end in Show, which sets both sides at once, so that they can't appear together.
 * BootPanel attaches the click handlers.
 */
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Boot;

internal sealed class BootView
{
    public readonly Label Build;
    public readonly Button Retry;

    /// <summary>In the corners, from the upper left one around.</summary>
    public readonly HiddenButton[] Secrets;

    private readonly TitleView _title;
    private readonly SceneObject _retryBox;

    public BootView(SceneObject screen)
    {
        _title = new TitleView(screen);
        Build = _title.Build;
        _retryBox = _title.Room.AddGroup("Retry box");
        Retry = _retryBox.AddCustomButton("Retry", LocMan.Get("BOOT_RETRY"), Theme.Buttons.Hero, icon: IconSet.Replay);
        screen.WhenTurned(isWide => Retry.At(Anchor.Bottom, 0, isWide ? 34 : 90, 460, isWide ? 120 : 136));
        // BootPanel numbers these from 1 by their place here, so this order is also the order in
        // which they must be pressed.
        Secrets = [.. new[] { Anchor.TopLeft, Anchor.TopRight, Anchor.BottomRight, Anchor.BottomLeft }.Select(corner => AddSecret(screen, corner))];
        // Comes last, as it needs _title and _retryBox.
        ShowPreparing();
    }

    public void ShowPreparing() => ShowWaiting(LocMan.Get("BOOT_PREPARING"));

    /// <param name="server">Its name, for who doesn't play at home.</param>
    public void ShowConnecting(string? server) =>
        ShowWaiting(server is null ? LocMan.Get("BOOT_CONNECTING") : LocMan.Format("BOOT_CONNECTING_TO", server));

    public void ShowRetry() => Show(isWaiting: false);

    private static HiddenButton AddSecret(SceneObject screen, Vector2 corner) => screen.AddHiddenButton("Corner").At(corner, 0, 0, 110, 110);

    private void ShowWaiting(string text)
    {
        _title.Line.Text = text;
        Show(isWaiting: true);
    }

    private void Show(bool isWaiting)
    {
        _title.Ball.Object.SetActive(isWaiting);
        _title.Line.Object.SetActive(isWaiting);
        _retryBox.SetActive(!isWaiting);
    }
}
