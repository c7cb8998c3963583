using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.People;

namespace Zendria.Client.FrontEnd.Chat;

/// <summary>A message in its bubble: the friend's at the left, the user's own at the right.</summary>
public sealed class ConvoMessageController : QovListItem<VorizaChatMessage>
{
    /// <summary>From the edge of the row to where bubbles may begin: the writer's side, and the other one.</summary>
    private const float Near = 10, Far = 80;

    // The scroll bar lies on the user's own side.
    private const float Bar = 14;

    private const float MostWidth = 566, Padding = 20, TimeHeight = 26, Above = 12;

    private float _height;
    private float _lastUpdate;

    public static Template Template { get; } = new("Message", static row => row.AddComponent<ConvoMessageController>());

    /// <summary>What a message may take of the row. The bubble in it is as large as its text.</summary>
    public RectTransform Place => field ??= Object.AddGroup("Place").Rect;

    public SpeechBubble background => field ??= Place.Object.AddGroup("Bubble").AddComponent<SpeechBubble>();

    public Label messageText => field ??= background.Object.AddLabel("Text", "", Theme.Texts.Body with { Size = 28, LineHeight = 1.25f, Smallest = 28, Color = Theme.Colors.Ink }, TextAlign.Left);

    public Label messageTime => field ??= background.Object.AddLabel("Time", "", Theme.Texts.Hint with { Size = 20, MostLines = 1 }, TextAlign.Right);

    private string Age => QovUtils.GetTimespanDescription(CoreClock.UtcNow, MyItem.SendTime);

    protected override void pullData()
    {
        var isOwn = MyItem.SenderId == IUserSession.Current?.UserID;
        messageText.Text = isOwn ? MyItem.Message : LocMan.TranslateChat(MyItem.Message);
        messageTime.Text = Age;
        background.IsOwn = isOwn;
        Fit(isOwn);
    }

    // The bubble is as wide as its time, if nothing longer was said.
    protected override void OnFrame()
    {
        if (App.Clock.RealTime - _lastUpdate <= 1) return;
        _lastUpdate = App.Clock.RealTime;
        if (messageTime.Text != Age) pullData();
    }

    private void Fit(bool isOwn)
    {
        const float edges = 2 * Padding + SpeechBubble.Tail;
        var width = Math.Min(MostWidth, MathF.Ceiling(Math.Max(messageText.PreferredWidth, messageTime.PreferredWidth)) + edges + 2);
        // The text's height depends on its width, so that comes first.
        Size(width, 100);
        var height = MathF.Ceiling(messageText.PreferredHeight) + TimeHeight + 2 * Above;
        Size(width, height);
        (Place.AnchorMin, Place.AnchorMax, Place.Pivot) = (Anchor.TopLeft, Anchor.TopRight, Anchor.TopLeft);
        (Place.OffsetMin, Place.OffsetMax) = (new Vector2(isOwn ? Far : Near, -height), new Vector2(isOwn ? -Near - Bar : -Far, 0));
        if (height == _height) return;
        _height = height;
        Object.Tall(height);

        void Size(float w, float h)
        {
            background.At(isOwn ? Anchor.TopRight : Anchor.TopLeft, 0, 0, w, h);
            var (left, right) = isOwn ? (Padding, Padding + SpeechBubble.Tail) : (Padding + SpeechBubble.Tail, Padding);
            messageText.Fill(left, Above + TimeHeight, right - 2, Above);
            messageTime.At(Anchor.BottomRight, -right, Above - 2, w - edges, TimeHeight);
        }
    }
}
