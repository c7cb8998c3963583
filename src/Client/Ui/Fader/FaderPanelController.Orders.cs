namespace Zendria.Client.Ui;

public sealed partial class FaderPanelController
{
    private Action? _closeCallback;
    private Action? _openCallback;
    private bool _isLast;

    public delegate void FaderCloseHandler(object? data);

    public delegate void FaderOpenHandler(object? data);

    /// <summary>The last curtain of the program. Whoever still wants to open it, or to go elsewhere behind it, comes too late.</summary>
    public void CloseForGood()
    {
        _closeCallback = null;
        SetColor(Color.Black);
        Close();
        _isLast = true;
    }

    public void Open()
    {
        // One that closes to lead elsewhere does so, whatever has just appeared behind it.
        if (_isLast || IsAnimating && !_opening && _closeCallback is not null) return;
        _firstFrame = !IsAnimating;
        IsAnimating = _opening = true;
        _loadingHideDelay = 2;
        additionalUI?.Hide();
    }

    public void Close(bool showLoading = false)
    {
        if (_isLast) return;
        var wasAnimating = IsAnimating;
        (_firstFrame, IsAnimating, _opening) = (!wasAnimating, true, false);
        if (wasAnimating || !showLoading) return;
        EngineLog.Info("Fader : show loading");
        View.Line.Text = LoadingLulz.GetOne();
        EngineLog.Info("loadingPanel.Show");
        loadingPanel.Show();
    }

    public void InstantOpen()
    {
        Settle(opening: true);
        SetWidth(0);
        View.SetColor(Color.Clear);
        EngineLog.Info("loadingPanel.InstantHide");
        loadingPanel.InstantHide();
        additionalUI?.InstantHide();
    }

    /// <summary>Closes in black; call <see cref="SetColor"/> afterwards for another colour.</summary>
    public void InstantClose(bool showLoading = false)
    {
        EngineLog.Info($"Fader.InstantClose(showLoading = {showLoading})");
        Settle(opening: false);
        SetWidth(1);
        View.SetColor(Color.Black);
        if (showLoading) ShowLoadingAtOnce();
    }

    public void SetColor(Color color)
    {
        if (_isLast) return;
        _faderColor = color;
        View.SetColor(color);
    }

    public void InstaShowLoading()
    {
        EngineLog.Info("InstaShowLoading()");
        View.Line.Text = LoadingLulz.GetOne();
        ShowLoadingAtOnce();
        loadingPanel.initialShown = true;
    }

    /// <summary>Leaves plain cloth, without the glow at its edge.</summary>
    public void ClearImage() => View.ClearImage();

    /// <summary>To be called once, when the curtain is fully closed.</summary>
    public void SetCloseCallback(FaderCloseHandler? handler, object? data)
    {
        if (!_isLast) _closeCallback = () => handler?.Invoke(data);
    }

    /// <summary>To be called once, when the curtain is fully open.</summary>
    public void SetOpenCallback(FaderOpenHandler? handler, object? data) => _openCallback = () => handler?.Invoke(data);

    private void ShowLoadingAtOnce()
    {
        EngineLog.Info("loadingPanel.InstantShow");
        loadingPanel.InstantShow();
    }

    private void Settle(bool opening)
    {
        IsAnimating = false;
        _firstFrame = false;
        _opening = opening;
        _phase = opening ? 0 : 1;
    }

    // Forgotten first: the callback may set the next one, or fail.
    private static void Run(ref Action? callback)
    {
        var call = callback;
        callback = null;
        call?.Invoke();
    }
}
