namespace Zendria.Engine.Ui;

public sealed partial class EventSystem
{
    private SceneObject? _modal;

    /// <summary>A box that wants an answer: while it is there, keys go only to the controls in it.</summary>
    public SceneObject? Modal
    {
        get => _modal is { IsDestroyed: false, ActiveInHierarchy: true } ? _modal : null;
        set
        {
            _modal = value;
            if (_selected is { IsDestroyed: false } selected && !Reaches(selected.Object)) Select(null);
        }
    }

    /// <summary>Whether keys may act on what lies in an object.</summary>
    public bool Reaches(SceneObject target)
    {
        if (Modal is not { } modal) return true;
        for (var node = target; node != null; node = node.Parent)
            if (node == modal) return true;
        return false;
    }

    private bool CanGoTo(Control control) => control.IsInteractable && Reaches(control.Object);
}
