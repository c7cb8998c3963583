/*
 * Lets the user design the crest and saves it when the panel is left. Each time it is shown,
 * BindEditors gives the two editors their slots from the current team and makes this panel their
 * listener. Every change of a part or colour then ends in ShowChange, which notes it for the
 * TeamSaver and refreshes the preview. PrepareToHide closes the colour wheels and calls Save,
 * which also reports the result.
 */
using Zendria.Client.Customization;
using Zendria.Client.Customization.Editing;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Metagame;
using Zendria.Client.Tutorial;
using Zendria.Core.Customization;

namespace Zendria.Client.FrontEnd.Kits;

/// <summary>Designs the team's crest: an emblem on a shape, each in two colours.</summary>
public sealed class CrestEditPanel : ManagedPanel, NuCustomizationController.ChangeListener
{
    /// <summary>Opens the editor of what lies behind.</summary>
    public Button btnShape => View.Tabs[1];

    /// <summary>Opens the editor of what lies on it.</summary>
    public Button btnEmblem => View.Tabs[0];

    /// <summary>As it will look.</summary>
    public CrestDisplay Crest => View.Preview;

    public Component Heading => View.Frame.Title;

    /// <summary>
    /// CrestEditView keeps exactly one of the two active, so if it is not the emblem's, it is the
    /// shape's.
    /// </summary>
    public NuCustomizationController OpenEditor => View.Fore.Object.ActiveSelf ? View.Fore : View.Back;

    private static IUserSession? Session => IUserSession.Current;

    /// <summary>
    /// Looked up at each use, so it follows the current session; without one it is null, and so are
    /// both slots.
    /// </summary>
    private static CustomizationInstance? Look => Session?.TeamManager.Team.Customization;

    private static CustomizationInstance.SlotData? Emblem => Look?.getSlotData("team-crest-foreground", "static");

    private static CustomizationInstance.SlotData? Shape => Look?.getSlotData("team-crest-background", "static");

    private CrestEditView View => field ??= new(Object);

    private TeamSaver Saver => field ??= Object.AddComponent<TeamSaver>();

    public override void Initialize(bool initial, bool cold) => BindEditors();

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        // The slots belong to the team of the moment, so those bound at an earlier showing may be
        // out of date.
        BindEditors();
        if (type != SwitchType.Pop) UpdatePreview();
    }

    public override void FullyShown() => UIManager.instance?.tutorialRunner.Offer(GameplayTutorials.CrestPanelIntro(this));

    public override void PrepareToHide()
    {
        View.Fore.closeRingPickers();
        View.Back.closeRingPickers();
        Save();
    }

    public override bool HandleBack()
    {
        // Needs no saving of its own, since PrepareToHide does that when the panel goes.
        UIManager.SwitchToPanel("team");
        return true;
    }

    void NuCustomizationController.ChangeListener.switchableDataChanged(
        NuCustomizationController sender, CustomizationInstance.SlotData slot, ResourceNode node) => ShowChange();

    void NuCustomizationController.ChangeListener.colorDataChanged(
        NuCustomizationController sender, CustomizationInstance.SlotData slot, int colorID, PresetColor color) => ShowChange();

    /// <summary>
    /// The two editors share the room for the wheels, so touching one closes those of the other.
    /// </summary>
    void NuCustomizationController.ChangeListener.focusChange(NuCustomizationController sender) =>
        (sender == View.Back ? View.Fore : View.Back).closeRingPickers();

    protected override void InternalAwake() => View.Frame.Back.Clicked += () => HandleBack();

    protected override void OnFrame() => View.Ease();

    private void BindEditors()
    {
        View.Fore.setSlot(Emblem);
        View.Back.setSlot(Shape);
        View.Fore.listener = View.Back.listener = this;
    }

    private void ShowChange()
    {
        // Without this note, Save would not learn from the saver that there is something to
        // finish.
        Saver.Note();
        UpdatePreview();
    }

    /// <summary>
    /// The editors work on slots of this same customization, so the preview shows choices that are
    /// not saved yet.
    /// </summary>
    private void UpdatePreview() => View.Preview.CrestData = Look;

    private void Save()
    {
        // Finish has to be called first, as it does the saving; the report follows only if it
        // returns true.
        if (!Saver.Finish() || Session is not { } session) return;
        EngineLog.Info("CREST SAVE!");
        var report = new OrderedDictionary<string, object> { ["client.userId"] = session.UserID };
        Describe("crest.fore", Emblem);
        Describe("crest.back", Shape);
        Qovlytics.Log(QAEv.CrestEdited, report);

        // Adds three entries, such as crest.fore.id, crest.fore.col0 and crest.fore.col1. Whatever
        // is missing is reported as empty text, so the report has the same seven keys each time.
        // The two prefixes must differ, since Add throws on a key that exists.
        void Describe(string key, CustomizationInstance.SlotData? slot)
        {
            report.Add(key + ".id", slot?.ChosenNodeTag ?? "");
            for (var i = 0; i < 2; i++)
                report.Add($"{key}.col{i}", slot?.BaseSlot.getColorSlot(i) is { } choice ? slot.getColorTag(choice.Tag) : "");
        }
    }
}
