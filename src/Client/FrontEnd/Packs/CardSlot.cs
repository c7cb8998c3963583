using Zendria.Client.Metagame;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Packs;

/// <summary>One of the four places for packs that were won. It shows how far its pack is, and a press moves it on.</summary>
public sealed partial class CardSlot : Component
{
    private const float RaisedText = 30;

    private static readonly Color s_waitingGround = new(0.36f, 0.4f, 0.56f), s_waitingText = new(0.66f, 0.69f, 0.8f);

    private SceneObject? _shown;
    private CardPackType _shownType;

    /// <summary>Number of the slot: its place among its siblings.</summary>
    public int id { get; private set; }

    public CardSlotManager.SlotState State { get; private set; }

    public CardPack? CardPack { get; private set; }

    /// <summary>The countdown.</summary>
    public Label label { get => Need(field); set; }

    /// <summary>What the slot is waiting for.</summary>
    public Label bigLabel { get => Need(field); set; }

    /// <summary>Holds both texts.</summary>
    public RectTransform textHead { get => Need(field); set; }

    public SceneObject emptySlot { get => Need(field); set; }

    public SceneObject fullSlot { get => Need(field); set; }

    public SceneObject loadingSlot { get => Need(field); set; }

    public SceneObject readySlot { get => Need(field); set; }

    public Image fullImage { get => Need(field); set; }

    public Image loadingImage { get => Need(field); set; }

    public Image readyImage { get => Need(field); set; }

    /// <summary>How long the pack will take to open.</summary>
    public Label Time { get => Need(field); set; }

    /// <summary>The ground of a closed slot.</summary>
    public Panel FullGround { get => Need(field); set; }

    public Color emptySlotColor { get; set; } = Color.White;

    public Color closedSlotColor { get; set; } = Color.White;

    public Color openSlotColor { get; set; } = Color.White;

    private static IUserSession? Session => IUserSession.Current;

    private DateTime OpeningTime => CardPack?.UnlockStartTime.AddMilliseconds(CardPack.UnlockLengthMs) ?? DateTime.MaxValue;

    protected override void OnCreated() => id = Object.SiblingIndex;

    protected override void OnFrame()
    {
        NodText();
        if (Session is not { } session) return;
        (CardPack, State) = (session.CardSlots.GetSlotPack(id), session.CardSlots.GetSlotState(id));
        switch (State)
        {
            case CardSlotManager.SlotState.Empty: Show(emptySlot, null, "CARD_SLOT_EMPTY", emptySlotColor); break;
            case CardSlotManager.SlotState.Closed:
                Show(fullSlot, fullImage, "CARD_SLOT_UNLOCK", closedSlotColor);
                // Only one opens at a time, and the others wait for it: nothing calls for a press there.
                var waits = session.CardSlots.OpeningInProgress;
                FullGround.Color = waits ? s_waitingGround : Color.White;
                Time.Color = bigLabel.Color = waits ? s_waitingText : closedSlotColor;
                break;
            case CardSlotManager.SlotState.Open: Show(readySlot, readyImage, "CARD_SLOT_OPEN", openSlotColor); break;
            case CardSlotManager.SlotState.Opening:
                Show(loadingSlot, loadingImage, null, Color.White);
                label.Text = Countdown.To(OpeningTime);
                break;
        }
    }

    /// <summary>Only when something has changed: after a claim, the next pack may take the place of one in the same state.</summary>
    private void Show(SceneObject group, Image? picture, string? caption, Color color)
    {
        var type = CardPack?.CardPackType ?? CardPackType.Unknown;
        if (_shown == group && _shownType == type) return;
        (_shown, _shownType) = (group, type);
        foreach (var one in (ReadOnlySpan<SceneObject>)[emptySlot, fullSlot, loadingSlot, readySlot]) one.SetActive(one == group);
        textHead.OffsetMax = new Vector2(0, caption is null ? RaisedText : 0);
        label.Text = "";
        (bigLabel.Text, bigLabel.Color) = (caption is null ? "" : LocMan.Get(caption), color);
        Time.Text = Countdown.Length(TimeSpan.FromMilliseconds(CardPack?.UnlockLengthMs ?? 0));
        if (PackPictures.Of(type) is { } sprite) picture?.Sprite = sprite;
    }
}
