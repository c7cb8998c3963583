using System.Reflection;
using System.Runtime.Loader;

namespace Zendria.Support.Lines;

/// <summary>
/// Has its own copies of the game's assemblies: whatever is static there belongs to one game, as if it had a process for itself.
/// Everything else is shared.
/// </summary>
internal sealed class GameContext(string name) : AssemblyLoadContext(name)
{
    protected override Assembly? Load(AssemblyName assemblyName) =>
        assemblyName.Name is { } file && (file == "Zendria" || file.StartsWith("Zendria.", StringComparison.Ordinal))
            ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, file + ".dll"))
            : null;
}
