using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Customization;

namespace Zendria.Client.Customization;

/// <summary>
/// Paints kits for player bodies, one per frame: set up in the frame, painted and handed out after it.
/// One lives in every scene that shows bodies.
/// </summary>
public sealed partial class JerseyRenderer : Component
{
    private static JerseyRenderer? s_instance;

    private readonly Dictionary<string, Texture> _texCache = [];
    private readonly Queue<TextureRenderingQueueEntry> _queue = [];
    private TextureRenderingQueueEntry? _currentEntry;

    /// <summary>The painter of the running scene, if it has one.</summary>
    public static JerseyRenderer? Instance => s_instance.OrNone();

    /// <summary>Asks for a kit in a square texture: the given one, painted over, or a new one of this size.</summary>
    public void EnqueuePainting(
        TextureReceiver? receiver,
        TeamPlayer player,
        UserTeam team,
        CustomizationInstance? cust,
        string chosenSet,
        PlayerWrangler.ColorsOverride colorOverride,
        PaintedTexture? targetTexture,
        int texSize)
    {
        var texture = targetTexture ?? new PaintedTexture(texSize, texSize) { Name = "Kit", IsForScene = true };
        _queue.Enqueue(new TextureRenderingQueueEntry(receiver, cust, player, team, chosenSet, texture, colorOverride));
        Enabled = true;
    }

    /// <summary>Frees all pictures, for when every kit of the scene is painted.</summary>
    public void ClearCache()
    {
        foreach (var texture in _texCache.Values) texture.Dispose();
        _texCache.Clear();
        foreach (var label in new[] { TxtNumberBack, TxtNameBack, TxtNumberFront }) label?.Text = "";
        foreach (var image in Layers) image?.Unload();
    }

    protected override void OnCreated()
    {
        s_instance = this;
        foreach (var image in Layers) image?.Material = image.Material?.Copy();
    }

    protected override void OnFrame()
    {
        if (_currentEntry is not null || !_queue.TryDequeue(out _currentEntry)) return;
        Prepare(_currentEntry);
    }

    protected override void OnAfterFrame()
    {
        if (_currentEntry is not { } entry) return;
        _currentEntry = null;
        // Whoever asks again while he gets his texture must find the painter running.
        Enabled = _queue.Count > 0;
        if (Canvas.OrNone() is { } canvas) Engine.Ui.Canvas.Paint(canvas, entry.texture);
        entry.receiver?.ReceiveTexture(entry.texture);
    }
}
