namespace Zendria.Engine.Graphics3D;

public enum AnimatorParameterKind
{
    Bool,
    Int,
    Float,

    /// <summary>Set by the game and cleared by the transition that it starts.</summary>
    Trigger,
}
