/*
 * Runs the sticker picker, from the offer to the sending. Count marks the loaded stickers with
 * what the client may send, and Init fills the list from the same counts. Each created row is
 * given this sender, so a click comes back to OnStickerClicked, which closes the picker and passes
 * the tag to the match director. Offline, Count has to run before Init, because it also fills the
 * client's counts. The button's shutter follows the match state and the selected player.
 */
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.Stickers;
using Zendria.Engine.Input;

namespace Zendria.Client.MatchScene.Control.Talk;

/// <summary>The button and the picker with which the user sends emote stickers.</summary>
public sealed class EmoteSender : Component
{
    /// <summary>Of the button.</summary>
    public Shutter parentShutter { get => Need(field); set; }

    /// <summary>Of the picker.</summary>
    public Shutter emoticonsPanel { get => Need(field); set; }

    public StickerList stickerList { get => Need(field); set; }

    public bool IsOpen => emoticonsPanel.IsOpen;

    /// <summary>Offers what the match client has of each sticker.</summary>
    public void Init()
    {
        var stickers = MatchDirector.Current.runtimeStickers;
        stickers.CheckInit();
        foreach (var sticker in stickers.AllStickers) EngineLog.Info("Sticker : " + sticker.Tag);
        if (GameBootstrapper.netClient is not { } client) return;
        // A count of zero is left out, while -1, which means no limit, stays in. A tag without a
        // loaded sticker gives null, which OfType drops.
        stickerList.Set(client.StickerCounts
            .Where(static offer => offer.Value != 0)
            .Select(offer => stickers.Get(offer.Key))
            .OfType<RuntimeStickers.LoadedSticker>());
    }

    /// <summary>Learns how many of each sticker the user may send.</summary>
    public static void Count(RuntimeStickers stickers, GenericNetworkClient client)
    {
        if (StaticData.masterClient == null)
        {
            EngineLog.Info("[BOOT] Playing offline, giving all the stickers");
            client.SetStickerCounts(stickers.AllStickers.ToDictionary(static sticker => sticker.Tag, static _ => -1));
        }
        // Any negative count means no limit and is stored as -1: 3 becomes (true, 3), and -5
        // becomes (false, -1).
        foreach (var (tag, count) in client.StickerCounts)
            if (stickers.Get(tag) is { } sticker) (sticker.Countable, sticker.Count) = (count >= 0, Math.Max(count, -1));
    }

    public void OnClick()
    {
        if (emoticonsPanel.IsShown)
        {
            emoticonsPanel.Hide();
            return;
        }
        // One way to talk at a time.
        MatchDirector.Current.OnChatHide();
        emoticonsPanel.Show();
    }

    public void Hide() => emoticonsPanel.Hide();

    public void OnItemsCreated()
    {
        // A row without a parent would send nothing when clicked.
        foreach (var row in stickerList.ItemControllers.OfType<StickerButton>()) row.parent = this;
    }

    public void OnStickerClicked(string tag)
    {
        EngineLog.Info("Sticker selected : " + tag);
        Hide();
        // Without a client the picker still closes, but nothing is played or sent.
        if (GameBootstrapper.netClient == null) return;
        var scene = MatchDirector.Current;
        scene.gameAudioSource.PlayOnce(scene.sounds.emoticonSend);
        scene.SendEmote(tag);
    }

    protected override void OnFirstFrame()
    {
        MatchDirector.Current.playerSelectionChanged += OnSelectionChanged;
        MatchDirector.Current.gamestateChanged += OnGamestateChanged;
    }

    protected override void OnFrame()
    {
        // A press on the button is left alone: if it closed the picker here, OnClick would open it
        // again on release.
        if (!emoticonsPanel.IsShown || !App.Input.WasPressed(MouseButton.Left)) return;
        // The button closes the picker itself, when it is released.
        if (IsPointedAt(emoticonsPanel) || IsPointedAt(parentShutter)) return;
        EngineLog.Info("Outside click! Hiding!");
        Hide();
    }

    private bool IsPointedAt(Shutter part)
    {
        // The part's Rect is measured in its own space, so the pointer is brought there first.
        var point = part.Object.Rect.ToLocal(new Vector3(App.Input.PointerPosition, 0));
        return part.Object.Rect.Rect.Contains(new Vector2(point.X, point.Y));
    }

    private void OnGamestateChanged(MatchState oldState, MatchState state)
    {
        // Whoever watches may come later.
        if (state >= MatchState.Intro) parentShutter.Show();
    }

    // The orders of such a player need the room.
    private void OnSelectionChanged(PlayerManager? player)
    {
        // In a penalty, or with nobody selected, the button stays. Otherwise it gives way to a
        // player who has the ball, or whose instance exists and has a powerup.
        var needsRoom = !MatchDirector.match.PenaltyMode && player != null
            && (player.CurrentBallPossession || player.PlayerInstance is { } instance && PlayerHUD.HasPowerup(instance));
        if (needsRoom) parentShutter.Hide();
        else parentShutter.Show();
    }
}
