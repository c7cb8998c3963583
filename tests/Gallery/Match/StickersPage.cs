using Zendria.Client.MatchScene.Control.Talk;
using Zendria.Client.MatchScene.Control;

namespace Zendria.Gallery.Match;

internal sealed class StickersPage() : HudPage("Stickers", MatchState.TurnStaging)
{
    protected override void Show(DoZiriVadeded scene)
    {
        scene.emoteSender.OnClick();
        if (scene.flyingEmoTemplate?.Instantiate<FlyingEmoticonController>(scene.myCanvas.Object) is not { } sticker) return;
        sticker.mySticker = scene.runtimeStickers.Get("hahaha");
        sticker.myIcon?.Texture = sticker.mySticker?.AnimationSheet?.Texture;
        sticker.myText?.Text = "big_ben";
        sticker.Transform.LocalPosition = new(240, 512, 0);
    }
}
