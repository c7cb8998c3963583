using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The stickers: their table, the picker, and the template of one that flies in.</summary>
internal static class EmotesLayout
{
    public static void Build(SceneObject panels, DoZiriVadeded match)
    {
        var emotes = panels.AddGroup("Emotes");
        match.runtimeStickers = emotes.AddComponent<RuntimeStickers>();
        match.emoteSender = emotes.AddComponent<EmoteSender>();
    }
}
