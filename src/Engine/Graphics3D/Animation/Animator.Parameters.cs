/*
 * Gives parameter names numbers that all animators share, and reads and writes values by them. An
 * id is turned back into its name, looked up in the current controller, and the parameter found
 * there gives the index into the playback's values. Those values belong to the playback, which
 * Rebind replaces, so set parameters after Model and Controller.
 */
namespace Zendria.Engine.Graphics3D;

public sealed partial class Animator
{
    private static readonly Dictionary<string, int> s_ids = [];
    private static readonly List<string> s_names = [];

    /// <summary>The number that stands for a parameter's name in every controller.</summary>
    public static int ParameterId(string name)
    {
        if (s_ids.TryGetValue(name, out var id)) return id;
        s_names.Add(name);
        // The id is the name's position in s_names, so the list may only grow, in step with s_ids.
        return s_ids[name] = s_names.Count - 1;
    }

    public void SetBool(int id, bool value) => Set(id, AnimatorParameterKind.Bool, value ? 1 : 0);

    public void SetInteger(int id, int value) => Set(id, AnimatorParameterKind.Int, value);

    public void SetFloat(int id, float value) => Set(id, AnimatorParameterKind.Float, value);

    /// <summary>Stays set until a transition uses it.</summary>
    public void SetTrigger(int id) => Set(id, AnimatorParameterKind.Trigger, 1);

    /// <summary>
    /// Gives 0 without a playback or when the controller lacks the parameter.
    /// </summary>
    public float GetValue(int id) => Find(id) is { } parameter && _playback != null ? _playback.Values[parameter.Index] : 0;

    /// <summary>
    /// Does nothing without a playback; a parameter that is missing or of another kind is left
    /// alone and logged.
    /// </summary>
    private void Set(int id, AnimatorParameterKind kind, float value)
    {
        if (_playback == null) return;
        if (Find(id) is { } parameter && parameter.Kind == kind) _playback.Values[parameter.Index] = value;
        else EngineLog.Warning($"Controller '{Controller?.Name}' has no {kind} parameter '{NameOf(id)}'.");
    }

    private AnimatorParameter? Find(int id) => Controller?.Find(NameOf(id));

    /// <summary>
    /// An id that was never handed out becomes text such as "#7", which keeps the warning readable.
    /// </summary>
    private static string NameOf(int id) => id >= 0 && id < s_names.Count ? s_names[id] : $"#{id}";
}
