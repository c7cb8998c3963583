/*
 * Builds the card for one kind of dialog and lays it out again for each text. The constructor
 * makes the elements that the kind needs, ties the buttons to the manager's handlers and leaves
 * the card inactive. Open then sets the texts, has ShowEmblem choose the picture and calls
 * FitHeight. That order matters, because FitHeight reads the emblem's scale, the message's height
 * and whether the first button is active.
 */
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Core.Records.People;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Ui;

internal sealed partial class DialogBox
{
    private const float Width = 620;
    private const float Margin = 40;
    private const float ButtonHeight = 100;
    /// <summary>
    /// The message's row is kept between these two heights, however short or long the text is.
    /// </summary>
    private const float LeastText = 90;
    private const float MostText = 560;
    /// <summary>
    /// 1000 degrees in radians, about 17.5.
    /// </summary>
    private const float SpinSpeed = 1000 * MathF.PI / 180;

    private readonly CanvasGroup _group;
    private readonly Label _message;
    private readonly Image _emblem;
    private readonly Icon _usualEmblem;
    private readonly PressShield _shield;
    /// <summary>
    /// From here on, null in the kinds that have no such element; the code that fills and places
    /// them passes over null.
    /// </summary>
    private Label? _title;
    private Button? _button1;
    private Button? _button2;

    public DialogBox(SceneObject parent, DialogManager.DialogType type, DialogManager manager)
    {
        Object = parent.AddPanel($"{type}", Theme.Panels.Card).Centered(Anchor.Center, 0, 0, Width, 400).Object;
        _group = Object.AddComponent<CanvasGroup>();
        _message = Object.AddLabel("Message", "", Theme.Texts.Strong with { Size = 31, LineHeight = 1.25f });
        _usualEmblem = type switch
        {
            DialogManager.DialogType.Message => IconSet.Info,
            DialogManager.DialogType.Question or DialogManager.DialogType.Spinner => IconSet.Ball,
            DialogManager.DialogType.Request => IconSet.Friends,
            DialogManager.DialogType.MessageReply => IconSet.Chat,
            _ => IconSet.Edit,
        };
        // Half of it stands above the card.
        _emblem = Object.AddIcon(_usualEmblem).Centered(Anchor.Top, 0, 66, 132, 132);
        switch (type)
        {
            case DialogManager.DialogType.Message:
                _button1 = AddButton(Theme.Buttons.Play, 0, manager.OnMessageBoxOK);
                break;
            case DialogManager.DialogType.Question:
                _button1 = AddButton(Theme.Buttons.Play, 1, manager.OnQuestionBoxYes);
                _button2 = AddButton(Theme.Buttons.Danger, -1, manager.OnQuestionBoxNo);
                break;
            case DialogManager.DialogType.Spinner:
                _emblem.Object.AddComponent<RectSpinner>(static spinner => spinner.speed = SpinSpeed);
                // Made even for a spinner without a cancel text; SetButton hides it then, and
                // FitHeight leaves out its room.
                _button1 = AddButton(Theme.Buttons.Danger, 0, manager.OnSpinnerBoxCancel);
                break;
            case DialogManager.DialogType.Request:
                _button1 = AddButton(Theme.Buttons.Play, 1, manager.OnRequestAccept);
                _button2 = AddButton(Theme.Buttons.Danger, -1, manager.OnRequestReject);
                AddClose(manager.OnRequestCancel);
                break;
            case DialogManager.DialogType.MessageReply:
                _title = Object.AddLabel("Title", "", Theme.Texts.CardTitle);
                Field = AddField();
                Field.Limit = VorizaChatMessage.Longest;
                _button1 = AddButton(Theme.Buttons.Play, 0, manager.OnReplySend);
                AddClose(manager.OnReplyCancel);
                break;
            // Input boxes come here, as would a kind that has no case of its own.
            default:
                Field = AddField();
                _button1 = AddButton(Theme.Buttons.Play, 0, manager.OnInputOK);
                AddClose(manager.OnInputCancel);
                break;
        }
        _shield = Object.AddPressShield();
        Object.SetActive(false);
    }

    // From top to bottom: emblem, title, message, field, buttons.
    private void FitHeight()
    {
        var emblem = _emblem.Object.Rect;
        // The lower half of the emblem reaches into the card: 66 + 12 = 78 at normal size, 99 + 12
        // = 111 when dressed at 1.5.
        var top = emblem.SizeDelta.Y / 2 * emblem.LocalScale.Y + 12;
        top = PlaceRow(_title, top, 46, 10);
        // Gives the label its width first, since the height of wrapped text depends on it; the
        // next line sets the real height.
        _message.Row(top, LeastText, Margin, Margin);
        top = PlaceRow(_message, top, Math.Clamp(_message.PreferredHeight, LeastText, MostText), 26);
        top = PlaceRow(Field, top, 84, 26);
        if (_button1 is { Object.ActiveSelf: true }) top += ButtonHeight;
        // A message box with a short text and the usual emblem comes to 78 + 90 + 26 + 100 + 40 =
        // 334.
        Object.Rect.SetSize(new(Width, top + Margin));
    }

    private static float PlaceRow(Component? element, float top, float height, float gap)
    {
        // A missing element takes neither height nor gap, so the next one moves up.
        if (element is null) return top;
        element.Row(top, height, Margin, Margin);
        return top + height + gap;
    }

    private void ShowEmblem(Action<Image>? dress)
    {
        (_emblem.Sprite, _emblem.Material) = (_usualEmblem.Sprite, null);
        // What the last one was dressed with.
        foreach (var extra in _emblem.Object.Children.ToArray()) extra.Destroy();
        // FitHeight reads this scale, so it has to be set before the card is measured.
        _emblem.Object.Rect.LocalScale = new Vector3(dress is null ? 1 : 1.5f);
        // Only a ball rolls.
        if (_emblem.Object.GetComponent<RectSpinner>() is { } spinner) spinner.speed = dress is null ? SpinSpeed : 0;
        // An earlier showing may have left the emblem turned, and a dressed one doesn't roll on.
        _emblem.Object.Rect.LocalAngles = Vector3.Zero;
        dress?.Invoke(_emblem);
    }

    /// <summary>
    /// The side is -1 for left, 0 for a single button and 1 for right. Two buttons of 258 with
    /// their middles 276 apart leave a gap of 18.
    /// </summary>
    private Button AddButton(ButtonStyle style, int side, Action onClick)
    {
        var button = Object.AddButton("Button", style, WithClick(onClick)).At(Anchor.Bottom, side * 138, Margin, side == 0 ? 300 : 258, ButtonHeight);
        // The label must exist before Dress and SetButton look for it; SetButton puts in the real
        // text.
        button.AddCaption(" ").Fill(14, 4, 14, 4);
        Dress(button, style);
        return button;
    }

    /// <summary>
    /// Open calls this again for each question, as a risky one swaps which button stands out.
    /// Button and label change together, so the caption keeps to the style of its button.
    /// </summary>
    private static void Dress(Button? button, ButtonStyle style)
    {
        if (button?.Object.GetComponentInChildren<Label>(includeInactive: true) is not { } label) return;
        button.Style = style;
        label.Style = style.Text with { MostLines = 1, Smallest = 20 };
    }

    /// <summary>
    /// Kept in no field, so SetButton doesn't hide it and a box with this cross can be closed
    /// whatever its texts are.
    /// </summary>
    private void AddClose(Action onClick) =>
        Object.AddIconButton(IconSet.Close, Theme.Buttons.Danger, WithClick(onClick)).At(Anchor.TopRight, 18, 18, 82, 82);

    private InputField AddField()
    {
        var field = Object.AddInputField("Field", "");
        field.TextChanged += static _ => UIManager.instance?.OnType();
        field.EditEnded += (_, end) =>
        {
            // Looked up at the moment of sending, because each Open can change which button is the
            // default, or leave none.
            if (end == EditEnd.Submitted) DefaultButton?.Click();
        };
        return field;
    }

    private static Action WithClick(Action onClick) => () =>
    {
        // Comes first, so the click is heard even if the handler throws.
        UIManager.PlayClick();
        onClick();
    };
}
