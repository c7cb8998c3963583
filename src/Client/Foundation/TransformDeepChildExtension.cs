/*
 * Searches and logs the tree below a scene object. The name and pattern searches differ only in
 * the test they hand to Find, which never tests the starting object itself and gives null when
 * nothing matches.
 */
using System.Text.RegularExpressions;

namespace Zendria.Client.Foundation;

public static class TransformDeepChildExtension
{
    /// <summary>Finds an object below; the direct children are tried first.</summary>
    public static SceneObject? FindDeepChild(this SceneObject parent, string name) =>
        Find(parent, child => child.Name == name);

    /// <inheritdoc cref="FindDeepChild"/>
    public static SceneObject? FindDeepChildRegex(this SceneObject parent, Regex expression) =>
        Find(parent, child => expression.IsMatch(child.Name));

    /// <inheritdoc cref="FindDeepChild"/>
    public static SceneObject? FindDeepChildRegex(this SceneObject parent, string pattern) =>
        parent.FindDeepChildRegex(new Regex(pattern));

    /// <summary>Logs the tree, a line for each object.</summary>
    public static void DumpChildren(this SceneObject node) => Dump(node, 0);

    /// <summary>
    /// After the direct children, each child's whole subtree is searched before the next child's. A
    /// match deep below the first child therefore wins over a grandchild below the second.
    /// </summary>
    private static SceneObject? Find(SceneObject parent, Func<SceneObject, bool> matches) =>
        parent.Children.FirstOrDefault(matches)
        ?? parent.Children.Select(child => Find(child, matches)).FirstOrDefault(found => found is not null);

    /// <summary>
    /// Unlike Find, this includes the starting object, at level 0. Each level indents by two
    /// spaces.
    /// </summary>
    private static void Dump(SceneObject node, int level)
    {
        EngineLog.Info($"{new string(' ', 2 * level)}+'{node.Name}'");
        foreach (var child in node.Children) Dump(child, level + 1);
    }
}
