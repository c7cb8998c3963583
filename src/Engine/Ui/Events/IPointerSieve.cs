namespace Zendria.Engine.Ui;

/// <summary>Lies over other things and decides from case to case whether the pointer gets through to them.</summary>
public interface IPointerSieve
{
    /// <param name="point">In pixels.</param>
    /// <param name="below">The topmost thing that the pointer would mean instead; none if there is nothing.</param>
    bool Catches(Vector2 point, SceneObject? below);
}
