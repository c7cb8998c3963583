namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded
{
    public void OnManualLeave() { }

    public void OnWaitingLeave() { }

    public void ShowMenu() { }

    public void HideMenu() { }

    public void OnOptions() { }

    public void OnShootoutYes() { }

    public void OnShootoutNo() { }

    public void OnRematchYes() { }

    public void OnRematchtNo() { }

    public const int LongestChat = 160;

    public void OnChatShow() { }

    public void OnChatHide() { }

    public void OnChatBoxSend() { }

    public void OnReplaySeek() { }

    public void OnReplayPlayOneTurn() { }
}
