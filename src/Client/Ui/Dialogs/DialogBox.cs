namespace Zendria.Client.Ui;

/// <summary>The elements of one kind of box. Those that a kind doesn't have are missing.</summary>
internal sealed partial class DialogBox
{
    // From the middle, as shares of the screen.
    private static readonly Vector2 s_aside = new(-0.29f, 0.2f);

    private bool _standsAside;
    private bool _isRisky;
    private bool _comesByItself;

    public SceneObject Object { get; }

    public InputField? Field { get; }

    /// <summary>What Enter and Space press.</summary>
    public Button? DefaultButton => !_comesByItself && (_isRisky ? _button2 : _button1) is { Object.ActiveSelf: true } button ? button : null;

    /// <summary>Nobody can have read it yet: what is pressed now was meant for what was there before.</summary>
    public bool IsNew => _shield.IsUp;

    /// <summary>Fills the box and activates it, still invisible.</summary>
    public void Open(DialogEntry dialog)
    {
        (_standsAside, _isRisky, _comesByItself) = (dialog.StandsAside, dialog.IsRisky, dialog.ComesByItself);
        _message.Text = dialog.Message;
        _title?.Text = dialog.Title;
        SetButton(_button1, dialog.Button1);
        SetButton(_button2, dialog.Button2);
        if (dialog.Type == DialogManager.DialogType.Question)
        {
            Dress(_button1, _isRisky ? Theme.Buttons.Plain : Theme.Buttons.Play);
            Dress(_button2, _isRisky ? Theme.Buttons.Play : Theme.Buttons.Danger);
        }
        Field?.SetText(dialog.FieldText, sound: false);
        ShowEmblem(dialog.DressEmblem);
        FitHeight();
        _group.Alpha = 0;
        Object.SetActive(true);
    }

    /// <summary>The box rises from half its height below its place.</summary>
    public void Place(float phase)
    {
        var rest = 1 - phase;
        _group.Alpha = Theme.Motions.Smooth(phase);
        var place = _standsAside && Object.Scene.App.Graphics.IsWide && Object.Parent is { } screen ? s_aside * screen.Rect.Rect.Size : Vector2.Zero;
        Object.Transform.LocalPosition = new Vector3(place.X, place.Y - 0.5f * Object.Rect.GetHeight() * rest * rest, 0);
    }

    private static void SetButton(Button? button, string text)
    {
        if (button?.Object.GetComponentInChildren<Label>(includeInactive: true) is not { } label) return;
        label.Text = text;
        button.Object.SetActive(text.Length > 0);
    }
}
