/*
 * Keeps components in groups sorted by order number, and within a group as they joined. Lifecycle
 * adds and removes them, runs several passes a frame and compacts after the last. Leaving only
 * empties a slot, so the indices of a running pass stay valid.
 */
namespace Zendria.Engine.Scenes;

/// <summary>The running components by order number. Components may come and go while it runs.</summary>
internal sealed class FrameList
{
    private readonly List<Group> _groups = [];
    private int _phase;

    public void Add(Component component)
    {
        var group = GroupOf(component.Order);
        component.Slot = group.Members.Count;
        component.JoinedPhase = _phase;
        group.Members.Add(component);
    }

    public void Remove(Component component)
    {
        // Order must still be what it was in Add, or another group's slot is emptied.
        var group = GroupOf(component.Order);
        group.Members[component.Slot] = null;
        group.HasGaps = true;
    }

    /// <summary>Calls every member once; who joins meanwhile waits for the next call.</summary>
    public void Run(Action<Component> callback)
    {
        // Who joins during this pass gets its number and is skipped; the next pass counts one
        // higher.
        var phase = ++_phase;
        // Searches by number, as a callback may insert a group: if 3 appears while 0 runs, Next(1)
        // finds it before 5. The test for MaxValue keeps the addition from overflowing.
        for (var group = Next(int.MinValue); group != null; group = group.Order == int.MaxValue ? null : Next(group.Order + 1))
        {
            for (var i = 0; i < group.Members.Count; i++)
            {
                if (group.Members[i] is { } component && component.JoinedPhase != phase) Call(component, callback);
            }
        }
    }

    /// <summary>Closes the gaps of those who left. Not while it runs.</summary>
    public void Compact()
    {
        foreach (var group in _groups)
        {
            if (!group.HasGaps) continue;
            group.HasGaps = false;
            // Those behind a gap move up: slot 2 becomes 1 after one gap, so Slot is written anew
            // for Remove.
            group.Members.RemoveAll(static member => member == null);
            for (var i = 0; i < group.Members.Count; i++)
                if (group.Members[i] is { } member) member.Slot = i;
        }
    }

    private static void Call(Component component, Action<Component> callback)
    {
        try
        {
            callback(component);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
        }
    }

    private Group? Next(int order)
    {
        foreach (var group in _groups)
            if (group.Order >= order) return group;
        return null;
    }

    private Group GroupOf(int order)
    {
        var at = 0;
        while (at < _groups.Count && _groups[at].Order < order) at++;
        if (at == _groups.Count || _groups[at].Order != order) _groups.Insert(at, new Group(order));
        return _groups[at];
    }

    private sealed class Group(int order)
    {
        public int Order { get; } = order;

        public List<Component?> Members { get; } = [];

        public bool HasGaps { get; set; }
    }
}
