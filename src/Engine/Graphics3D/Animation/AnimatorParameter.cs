/*
 * Index is the parameter's slot in each figure's array of values.
 */
namespace Zendria.Engine.Graphics3D;

public sealed record AnimatorParameter(string Name, AnimatorParameterKind Kind, int Index);
