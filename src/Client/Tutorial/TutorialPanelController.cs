using Zendria.Client.Ui.Effects;

namespace Zendria.Client.Tutorial;

/// <summary>The tutorial's speech bubble. It keeps beside what it points at, and inside the screen.</summary>
public sealed partial class TutorialPanelController : Component, IPointerHover, IPointerPress
{
    private const float MostHop = 1.18f;

    /// <summary>So long nobody has read a message: whoever presses beside it sooner didn't mean it.</summary>
    private const float ReadingSeconds = 1;

    // The same for a word in passing, and how long it stays.
    private const float GlanceSeconds = 0.4f, SecondsPerPassing = 0.8f, SecondsPerLetter = 0.045f;

    private const float TurningSeconds = 0.5f;

    private Spring _hop = new(1);
    private bool _nextHide;
    private bool _closeHide;
    private bool _fullyShown;
    private bool _isGoing;
    private float _shownSince;
    private float _turned = float.MinValue;

    public Label txtMessage { get => Need(field); set; }

    public Button btnNext { get => Need(field); set; }

    public Button btnClose { get => Need(field); set; }

    /// <summary>The bubble.</summary>
    public RectTransform panelTransform { get => Need(field); set; }

    /// <summary>Its pivot lies in the bubble, its upper end reaches the target.</summary>
    public RectTransform arrowTransform { get => Need(field); set; }

    public Image imgArrow { get => Need(field); set; }

    /// <summary>Above the text, if there is one.</summary>
    public Image imgPicture { get => Need(field); set; }

    public Image imgRing { get => Need(field); set; }

    /// <summary>Over all that the message isn't about.</summary>
    public TutorialShade Shade { get => Need(field); set; }

    public TutorialNudge Nudge { get => Need(field); set; }

    public AlphaPulser ringPulser { get => Need(field); set; }

    public Canvas myCanvas { get => Need(field); set; }

    /// <summary>None for a bubble on its own.</summary>
    public TutorialRunner? parentRunner { get; set; }

    /// <summary>With <see cref="trackerObject"/>: the whole panel follows that object.</summary>
    public Camera? myCamera { get; set; }

    public SceneObject? trackerObject { get; set; }

    public bool IsFullyShown => Object.ActiveSelf && _fullyShown;

    /// <summary>The pointer is over the bubble, not over what lies behind it.</summary>
    public bool IsPointedAt { get; private set; }

    /// <summary>The next message stands elsewhere: a press that comes so soon was still meant for the last one's button.</summary>
    public bool HasJustTurned => App.Clock.RealTime - _turned < TurningSeconds;

    /// <summary>The message goes by itself. Who is quicker may press anywhere.</summary>
    public bool IsPassing { get; set; }

    /// <summary>Nothing else has to be pressed.</summary>
    public bool IsNextOffered => IsPassing || btnNext.Object.ActiveSelf && btnNext.Enabled;

    internal Shutter Shutter => field ??= Object.GetComponent<Shutter>() ?? throw new InvalidOperationException("The message panel has no shutter.");

    internal string NextText { set => btnNext.Object.GetComponentInChildren<Label>(includeInactive: true)?.Text = value; }

    /// <summary>As narrow as a message can be, and higher for it.</summary>
    internal bool IsSlim { get; set; }

    /// <summary>Broad and low, with its button beside the text.</summary>
    internal bool IsFlat
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            TutorialLayout.Shape(this);
        }
    }

    public void setMessage(string message)
    {
        txtMessage.Text = message;
        // What is counted is a list.
        txtMessage.Align = message.StartsWith("1.", StringComparison.Ordinal) ? TextAlign.Left : TextAlign.Center;
        (_canvasSize, _isGoing) = (Vector2.Zero, false);
        FitText();
    }

    public void SetPicture(Sprite? picture)
    {
        imgPicture.Sprite = picture;
        imgPicture.Object.SetActive(picture != null);
        if (picture != null)
        {
            var rect = imgPicture.Object.Rect;
            rect.SetSize(rect.Rect.Size with { Y = rect.Rect.Size.X * picture.Texture.Height / picture.Texture.Width });
        }
        FitText();
    }

    public void setAllowNext(bool next)
    {
        btnNext.Object.SetActive(next);
        FitText();
    }

    public void setAllowClose(bool close) => btnClose.Object.SetActive(close);

    /// <summary>The hint for a press beside the target: goes on where there is nothing else to press.</summary>
    public void PulseNext()
    {
        // While it comes or goes, an answer would be about the wrong thing.
        if (!IsFullyShown) return;
        if (IsNextOffered)
        {
            if (App.Clock.RealTime - _shownSince >= (IsPassing ? GlanceSeconds : ReadingSeconds)) OnNext();
        }
        else if (imgRing.Enabled)
        {
            ringPulser.SinglePulse();
            Insist();
        }
    }

    /// <summary>Nothing can be pressed right now.</summary>
    public void AskToWait() => Nudge.Answer("TUT_GENERIC_WAIT", ToUnits(App.Input.PointerPosition));

    public void OnNext()
    {
        if (_fullyShown) Hide(isNext: true);
    }

    public void OnClose()
    {
        if (!_fullyShown) return;
        if (parentRunner is { } runner) runner.OnClose();
        else DoClose();
    }

    public void DoClose()
    {
        Hide(isNext: false);
        UIManager.PlayPopupClose();
    }

    public void OnStartedShowing()
    {
        // The answer to an early press is over: now there is something to do.
        Nudge.Object.SetActive(false);
        if (_nextHide) _turned = App.Clock.RealTime;
        (_nextHide, _closeHide) = (false, false);
        UIManager.PlayPopupOpen();
    }

    public void OnFullyShown() => (_fullyShown, _shownSince) = (true, App.Clock.RealTime);

    public void OnStartedHiding() => (_fullyShown, _isGoing, _stand) = (false, true, null);

    public void OnFullyHidden()
    {
        if (_nextHide) parentRunner?.OnNext();
        else if (!_closeHide) parentRunner?.OnOtherHide();
    }

    public void OnPointerEnter(PointerEvent pointer) => IsPointedAt = true;

    public void OnPointerExit(PointerEvent pointer) => IsPointedAt = false;

    /// <summary>Beside its buttons the bubble is no better than what it covers.</summary>
    public void OnPointerDown(PointerEvent press) => parentRunner?.Pulse();

    public void OnPointerUp(PointerEvent release) { }

    // Put away in the middle of it all, the panel has to be shown anew.
    protected override void OnRunningChanged(bool running) => (_fullyShown, IsPointedAt) = (_fullyShown && running, false);

    protected override void OnFrame()
    {
        Hop();
        // Nobody reads it behind a question.
        if (UIManager.DialogMgr.DialogActive) _shownSince = App.Clock.RealTime;
        else if (IsPassing && _fullyShown && App.Clock.RealTime - _shownSince > SecondsPerPassing + SecondsPerLetter * txtMessage.Text.Length) Shutter.Hide();
        if (_stand is { } place) Stand(place);
        if (myCamera is not { IsRunning: true } camera || trackerObject is not { } target) return;
        Object.Rect.AnchoredPosition = (camera.WorldToViewport(target.Transform.Position) - new Vector2(0.5f)) * myCanvas.Size;
    }

    // A press that leads nowhere is answered all the same: here is what to press!
    private void Insist()
    {
        _hop.Jump(MostHop);
        _hop.Target = 1;
        Shade.Insist();
        Rect[] seen = [ToUnits(panelTransform.WorldArea), ToUnits(imgArrow.Object.Rect.WorldArea)];
        Nudge.Answer("TUT_GENERIC_FIRST", ToUnits(App.Input.PointerPosition), ToUnits(imgRing.Object.Rect.WorldArea), seen);
        UIManager.PlayHover();
    }

    private void Hop()
    {
        _hop.Step(App.Clock.Delta);
        // After a single pulse it would stay pale.
        if (!ringPulser.Animating) ringPulser.Animating = true;
        panelTransform.LocalScale = new Vector3(_hop.Value);
        imgRing.Object.Transform.LocalScale = new Vector3(1 + (_hop.Value - 1) * 3);
    }

    private void Hide(bool isNext)
    {
        (_nextHide, _closeHide) = (isNext, !isNext);
        if (isNext) _turned = App.Clock.RealTime;
        Shutter.Hide();
    }
}
