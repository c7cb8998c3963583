using Zendria.Client.Metagame;
using Zendria.Core.Customization;

namespace Zendria.Client.Customization.Editing;

/// <summary>
/// Edits one slot of a team's look: what it shows, and in which two colours. Every change goes straight into the slot;
/// the listener redraws and saves.
/// </summary>
public sealed partial class NuCustomizationController : Component
{
    private CustomizationInstance.SlotData? _mySlot;
    private CustomizationManager? _mgr;
    private IReadOnlyList<ResourceNode>? _myNodes;
    private ResourceNode? _selectedNode;

    /// <summary>Holds the list, and makes room while a colour is chosen.</summary>
    public Shutter nodePanel { get => Need(field); set; }

    public CustomizationsList custList { get => Need(field); set; }

    /// <summary>Tags of what is never offered.</summary>
    public IReadOnlyList<string> exclusions { get; set; } = [];

    public ChangeListener? listener { get; set; }

    private IEnumerable<CustItemController> CustItems => custList.ItemControllers.Cast<CustItemController>();

    /// <summary>Binds the editor to a slot and shows it.</summary>
    public void setSlot(CustomizationInstance.SlotData? slot)
    {
        _mySlot = slot;
        _mgr = CustomizationManager.Instance;
        if (slot is null) return;
        if (slot.BaseSlot.IsResourceSwitchable)
        {
            if (_mgr is null)
            {
                EngineLog.Error("CustomizationSlotController doesn't have a CustomizationManager");
                return;
            }
            _myNodes = FindNodes(_mgr.getNodesForType(slot.SwitchableType) ?? []);
        }
        PullData();
    }

    protected override void OnCreated()
    {
        colorPicker1.listener = colorPicker2.listener = this;
        foreach (var (i, board) in colorBoards.Index()) board.Chosen += value => TakeColor(i, value);
        custList.itemsCreated += OnCustItemsCreated;
    }

    /// <summary>What the user owns comes first.</summary>
    private List<ResourceNode> FindNodes(IReadOnlyList<ResourceNode> all)
    {
        var offered = all.Where(node => !exclusions.Contains(node.Tag)).ToLookup(IsOwned);
        return [.. offered[true], .. offered[false]];
    }

    private void PullData()
    {
        if (_mySlot is not { } slot || _mgr is not { } mgr) return;
        if (slot.BaseSlot.IsResourceSwitchable)
        {
            _selectedNode = slot.ChosenNode;
            ColorPreviews(slot);
            custList.Set(_myNodes ?? []);
        }
        CheckPaletteOverrides();
        if (slot.BaseSlot.IsColorSwitchable) PullColors(slot, mgr);
    }

    private void OnCustItemsCreated()
    {
        UpdateSelections();
        if (_selectedNode is { } node) custList.ScrollTo(node);
    }

    private void UpdateSelections()
    {
        EngineLog.Info($"updateSelections! Count = {custList.ItemControllers.Count}");
        foreach (var row in CustItems) row.selected = row.MyItem == _selectedNode;
    }

    /// <summary>A row of something that is owned was clicked.</summary>
    internal void OnCustItemClick(ResourceNode node)
    {
        if (_mySlot is not { BaseSlot.IsResourceSwitchable: true } slot) return;
        _selectedNode = node;
        CheckPaletteOverrides();
        slot.ChosenNode = node;
        UpdateSelections();
        listener?.switchableDataChanged(this, slot, node);
    }

    private static bool IsOwned(ResourceNode node) =>
        IUserSession.Current?.Inventory.IsCustomizationAvailable(node.SwitchableType, node.Tag) is not null;
}
