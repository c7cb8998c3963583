/*
 * Adds the editor to the scene and hands it to the match director. The object is switched off
 * before it gets its component, so InGameEditor starts closed.
 */
using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.DevTools;

internal static class EditorLayout
{
    /// <param name="hidden">What would lie below the editor's panels.</param>
    public static void Build(Scene scene, MatchDirector match, params SceneObject[] hidden)
    {
        var editor = scene.Add("Editor");
        editor.SetActive(false);
        match.editorComponent = editor.AddComponent<InGameEditor>(editor => editor.gameplayUI = hidden);
    }
}
