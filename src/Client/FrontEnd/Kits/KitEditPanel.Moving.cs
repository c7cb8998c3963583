using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Tutorial;

namespace Zendria.Client.FrontEnd.Kits;

// The camera goes to a part of the kit and back, or from one footballer to the other. Each way has its own phase.
public sealed partial class KitEditPanel
{
    private const float DefaultHeight = 0.6f;
    private const float DefaultFov = 60;

    /// <summary>What a window as wide as it is high must see, so that both arms fit.</summary>
    private const float ArmsFov = 18.6f;

    /// <summary>How far the middle of the picture rises above the sheet that covers its lower part.</summary>
    private const float Lift = 0.17f;

    // In a wide window the whole footballer stands beside the editor, and hardly comes closer.
    private const float WholeHeight = 0.65f, WholeFov = 44, WholeFovAtFirst = 48;

    private int _selectedPlayer;
    private float _zoomPhase;
    private int _zoomWay;
    private bool _zoomedIn;
    private KitPart _part = KitPart.Shirt;
    private float _switchPhase = 1;
    private float _startingX;

    public bool IsZoomedIn => _zoomedIn;

    private bool IsZooming => _zoomWay != 0;

    private float TargetX => _selectedPlayer == 0 ? KitStage.PlayerX : KitStage.KeeperX;

    private void ChoosePart(KitPart part)
    {
        if (IsZooming || Session is not { } session) return;
        UIManager.PlayHover();
        if (part != KitPart.Shirt) UIManager.instance?.tutorialRunner.LeaveUnsaid(GameplayTutorials.KitPanelIntro(this), btnPlayerShorts);
        View.Frame.Title.Text = LocMan.Get(part.Title);
        ShowControls(zoomedIn: true);
        (_zoomWay, _zoomPhase, _part) = (1, 0, part);
        Stands[_selectedPlayer].FaceViewer();
        View.Editor.setSlot(session.TeamManager.Team.Customization?.getSlotData(part.Slot, s_sets[_selectedPlayer]));
    }

    private void ZoomOut()
    {
        if (IsZooming) return;
        // A wheel that stayed open would write into the next part.
        View.Editor.closeRingPickers();
        View.Frame.Title.Text = LocMan.Get("DESIGN_KIT_TITLE");
        ShowControls(zoomedIn: false);
        (_zoomWay, _zoomPhase) = (-1, 1);
        ShowParts();
    }

    private void ChooseSide(int side)
    {
        View.ShowSide(side);
        View.Turner.Stand = Stands[side];
        if (_selectedPlayer == side) return;
        (_selectedPlayer, _switchPhase, _startingX) = (side, 0, Stage.Rig.Transform.LocalPosition.X);
        Stands[side].FaceViewer();
        ShowControls(zoomedIn: false);
    }

    private void ShowControls(bool zoomedIn)
    {
        Set(View.SideSwitch, !zoomedIn);
        Set(View.EditorPanel, zoomedIn);
        for (var i = 0; i < View.Parts.Length; i++) Set(View.Parts[i], !zoomedIn && i == _selectedPlayer);

        static void Set(Shutter shutter, bool shown)
        {
            if (shown) shutter.Show();
            else shutter.Hide();
        }
    }

    private void ShowParts()
    {
        if (Session is not { } session) return;
        foreach (var button in Object.GetComponentsInChildren<KitPartButton>(includeInactive: true))
            button.Show(session.TeamManager.Team, session.Inventory);
    }

    private void ResetZoom()
    {
        (_zoomWay, _zoomPhase, _zoomedIn) = (0, 0, false);
        View.Frame.Title.Text = LocMan.Get("DESIGN_KIT_TITLE");
        Look();
    }

    private void AdvanceZoom(float seconds)
    {
        if (!IsZooming) return;
        _zoomPhase = Math.Clamp(_zoomPhase + _zoomWay * seconds, 0, 1);
        if (_zoomPhase is 0 or 1) (_zoomedIn, _zoomWay) = (_zoomPhase == 1, 0);
        if (_zoomedIn && !IsZooming) Introduce();
    }

    private void AdvanceSwitch(float seconds)
    {
        if (_switchPhase >= 1) return;
        _switchPhase += seconds;
        var rig = Stage.Rig.Transform;
        rig.LocalPosition = rig.LocalPosition with { X = float.Lerp(_startingX, TargetX, Theme.Motions.Smooth(_switchPhase)) };
    }

    // The window may have taken another shape.
    private void Look()
    {
        var (share, isWide) = (Theme.Motions.Smooth(_zoomPhase), App.Graphics.IsWide);
        var rig = Stage.Rig.Transform;
        rig.LocalPosition = rig.LocalPosition with { Y = isWide ? WholeHeight : float.Lerp(DefaultHeight, _part.Height, share) };
        var shape = App.Graphics.Size.X / App.Graphics.Size.Y;
        Stage.Camera.FieldOfView = isWide
            ? float.Lerp(WholeFovAtFirst, WholeFov, share)
            : float.Lerp(DefaultFov, MathF.Max(_part.Fov, ArmsFov / shape), share);
        Stage.Camera.LensShift = isWide ? View.Stage.FindLensShift() : new Vector2(0, Lift) * share;
    }
}
