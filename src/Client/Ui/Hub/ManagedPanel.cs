using Zendria.Client.Backend;
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.Ui;

/// <summary>A screen of the front end. It stands beside its <see cref="UITab"/> on a direct child of the hub's object.</summary>
public abstract class ManagedPanel : Component, NetEventListener
{
    public enum SwitchType
    {
        Push = 0,
        Pop = 1,
        Sideways = 2,
        Undefined = 3,
    }

    public UITab Tab =>
        field ??= Object.GetComponent<UITab>() ?? throw new InvalidOperationException($"The screen \"{Object.Name}\" has no tab.");

    public virtual bool IsBackgroundListener => false;

    /// <summary>False for screens with a ground of their own, or a 3D scene behind them.</summary>
    public virtual bool UsesBackground => true;

    /// <summary>True for screens that cover the shared background once they are there. It isn't drawn behind them.</summary>
    public virtual bool CoversBackground => false;

    /// <summary>Whether the screen may be on the stack more than once.</summary>
    public virtual bool IsReentrant => false;

    /// <summary>False keeps banners waiting while the screen is shown.</summary>
    public virtual bool AllowNotifications => true;

    /// <summary>What stands left of the upper edge's middle has to be seen: in a wide window banners hang right of it.</summary>
    public virtual bool SendsBannersAside => false;

    /// <summary>Whoever is in a conversation reads the other one's messages there, and answers his challenges.</summary>
    public virtual bool IsTalkingTo(string? user) => false;

    /// <summary>One part of the loading that precedes the front end.</summary>
    public virtual void Initialize(bool initial, bool cold) { }

    public virtual void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data) { }

    public virtual void PrepareToHide() { }

    public virtual void FullyShown() { }

    public virtual void FullyHidden() { }

    public virtual bool HandleMasterClientEvent(MasterClient.ClientEventArgs args) => false;

    public virtual bool HandleNetClientEvent(GenericNetworkClient.ClientEventArgs args) => false;

    /// <summary>Returns false to have the player asked whether to quit.</summary>
    public virtual bool HandleBack() => true;

    /// <summary>Returns false to stay, unless the switch is forced.</summary>
    public virtual bool AllowSwitch() => true;

    protected virtual void InternalAwake() { }

    protected sealed override void OnCreated() => InternalAwake();

    /// <summary>Calls one of the hooks. Its failure is logged: a switch between screens never stops half way.</summary>
    internal void Tell(Action<ManagedPanel> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
        }
    }
}
