/*
 * Runs the kit editor from showing to hiding. PrepareToShow switches the stage on, then either
 * rechecks the editor after a return or starts anew on the players' side. A change made in the
 * editor comes back through the listener set in InternalAwake and ends in ShowChange, which tells
 * the saver and repaints. PrepareToHide closes the colour wheels and calls Save, and FullyHidden
 * switches the stage off.
 */
using Zendria.Client.Customization.Editing;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Metagame;
using Zendria.Client.Tutorial;
using Zendria.Core.Customization;

namespace Zendria.Client.FrontEnd.Kits;

/// <summary>Designs the team's kits on two of the user's own footballers. Every change goes straight into the team's look.</summary>
public sealed partial class KitEditPanel : ManagedPanel, NuCustomizationController.ChangeListener
{
    /// <summary>
    /// The order is a rule: 0 is the players and 1 the goalkeeper, here as in View.Parts,
    /// View.Sides and _selectedPlayer.
    /// </summary>
    private static readonly string[] s_sets = [KitLook.PlayersSet, KitLook.GoalkeeperSet];

    public override bool UsesBackground => false;

    public NuCustomizationController customizationController => View.Editor;

    public Button btnPlayerShirt => FindPlayerPart(KitPart.Shirt);

    public Button btnPlayerShorts => FindPlayerPart(KitPart.Shorts);

    /// <summary>
    /// Counts inactive buttons too, so that a part is also found while its group is hidden.
    /// </summary>
    public IEnumerable<Button> PlayerParts => View.Parts[0].Object.GetComponentsInChildren<Button>(includeInactive: true);

    /// <summary>What a wide window has above and right of the footballer.</summary>
    public IEnumerable<Component> BesideFigure => [View.Frame.Title, View.SideSwitch, View.Parts[0]];

    public Button btnKeeperSel => View.Sides[1];

    public Button btnBackOut => View.Frame.Back;

    private static IUserSession? Session => IUserSession.Current;

    private KitEditView View => field ??= new(Object, s_sets, ChoosePart);

    private TeamSaver Saver => field ??= Object.AddComponent<TeamSaver>();

    private KitStage Stage => field ??= new(Object.Scene);

    public override void Initialize(bool initial, bool cold) => TakeTeam();

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        Stage.Root.SetActive(true);
        Stage.Camera.Enabled = true;
        // Back from the store, all is as it was.
        if (type == SwitchType.Pop) View.Editor.RecheckAvailability();
        else StartAnew();
        ShowParts();
    }

    public override void FullyShown() => Introduce();

    public override void PrepareToHide()
    {
        View.Editor.closeRingPickers();
        Save();
    }

    public override void FullyHidden()
    {
        // Waits until the panel is gone, since the figures would otherwise vanish while it is
        // still leaving.
        Stage.Camera.Enabled = false;
        Stage.Root.SetActive(false);
    }

    public override bool HandleBack()
    {
        // Swallows the press while the camera moves, as ZoomOut would refuse it anyway.
        if (IsZooming) return true;
        if (_zoomedIn) ZoomOut();
        else UIManager.SwitchToPanel("team");
        return true;
    }

    void NuCustomizationController.ChangeListener.switchableDataChanged(
        NuCustomizationController sender, CustomizationInstance.SlotData slot, ResourceNode node) => ShowChange("Switchable data changed");

    void NuCustomizationController.ChangeListener.colorDataChanged(
        NuCustomizationController sender, CustomizationInstance.SlotData slot, int colorID, PresetColor color) => ShowChange("Color data changed");

    void NuCustomizationController.ChangeListener.focusChange(NuCustomizationController sender) { }

    protected override void InternalAwake()
    {
        View.Editor.listener = this;
        View.Frame.Back.Clicked += () => HandleBack();
        foreach (var (i, button) in View.Sides.Index()) button.Clicked += () => ChooseSide(i);
    }

    private void Introduce() => UIManager.instance?.tutorialRunner.Offer(GameplayTutorials.KitPanelIntro(this));

    /// <summary>
    /// Works because KitPartButton.Add names each button after its slot. First throws if none has
    /// that name.
    /// </summary>
    private Button FindPlayerPart(KitPart part) => PlayerParts.First(button => button.Object.Name == part.Slot);

    private void StartAnew()
    {
        TakeTeam();
        ChooseSide(0);
        ResetZoom();
        // Needed although ChooseSide does the same, because that returns early when side 0 is
        // already chosen. Without it, an editor left open would still be there.
        ShowControls(zoomedIn: false);
    }

    private void ShowChange(string news)
    {
        EngineLog.Info(news);
        Saver.Note();
        Repaint();
    }
}
