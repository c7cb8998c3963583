using Zendria.Client.Metagame;
using Zendria.Engine.Input;

namespace Zendria.Client.FrontEnd.Common;

/// <summary>
/// Sends what an editor has changed of the team once the user leaves it alone for a moment: whatever ends the game later,
/// be it a power cut, he keeps it.
/// </summary>
internal sealed class TeamSaver : Component
{
    private const float Rest = 1;

    private float _lastTouch;
    private bool _hasUnsent;
    private bool _hasChanged;

    /// <summary>Something was changed, in the session's own team.</summary>
    public void Note() => (_lastTouch, _hasUnsent, _hasChanged) = (App.Clock.RealTime, true, true);

    /// <summary>The screen is left: what hasn't been sent yet goes now.</summary>
    /// <returns>Whether anything was changed since the last time.</returns>
    public bool Finish()
    {
        if (_hasUnsent) Send();
        var hasChanged = _hasChanged;
        _hasChanged = false;
        return hasChanged;
    }

    protected override void OnFrame()
    {
        // A wheel that is being turned shows colours that nobody has chosen yet.
        if (App.Input.IsHeld(MouseButton.Left)) _lastTouch = App.Clock.RealTime;
        if (_hasUnsent && App.Clock.RealTime - _lastTouch >= Rest && IUserSession.Current is { CanSaveTeam: true }) Send();
    }

    private void Send()
    {
        _hasUnsent = false;
        IUserSession.Current?.PushTeamUpdates();
    }
}
