/*
 * Checks a new user's entries, sends them to the server and, if they are accepted, goes on to the
 * log-in form. A click on the button or a submitted repeat of the password leads to
 * OnRegisterClick, which asks FindFault for the first wrong entry, then locks the fields and spins
 * until the response arrives. On success Welcome leaves name and password in StaticData and
 * switches panels, and the dialog's callback LogIn starts the log-in over there. PrepareToShow
 * undoes all of this state before the panel is used again.
 */
using System.Text.RegularExpressions;
using Zendria.Client.Backend;

namespace Zendria.Client.FrontEnd.Accounts;

/// <summary>Makes an account with a name and a password, and hands both to the log-in form.</summary>
public sealed class RegisterPanel : ManagedPanel
{
    private const string LoginForm = "old-login";

    /// <summary>
    /// The spinner stops as soon as the server has answered, so from then on this flag is what
    /// keeps another press from registering the same user twice.
    /// </summary>
    private bool _registered;

    public override bool UsesBackground => false;

    private RegisterView View => field ??= new(Object);

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        foreach (var field in View.Fields) field.ClearText(sound: false);
        SetReadOnly(false);
        _registered = false;
        View.Spinner.buttonText?.Text = LocMan.Get("REGISTER_REGISTER");
    }

    public override void FullyShown() => Focus(View.Username);

    public override bool HandleBack()
    {
        OnBackClick();
        return true;
    }

    public static void OnBackClick() => UIManager.SwitchToPanel(LoginForm);

    public void OnRegisterClick()
    {
        if (View.Spinner.IsSpinning || _registered) return;
        // The pattern also tests for null, so the block is skipped when FindFault finds nothing.
        if (FindFault() is var (message, field))
        {
            UIManager.DialogMgr.ShowMessageBox(message, LocMan.Get("DLG_OK"), (_, _, _, _) => Focus(field));
            return;
        }
        if (StaticData.selectedServer is null)
        {
            UIManager.DialogMgr.ShowMessageBox($"{LocMan.Get("REGISTER_FAILED_BECAUSE")}\n{LocMan.Get("LOGIN_NO_SERVER")}");
            return;
        }
        SetReadOnly(true);
        View.Spinner.StartSpinning();
        StaticData.masterClient?.Stop();
        // Copied before the request, so that the log-in gets what was sent, whatever the fields
        // hold when the response comes.
        var (username, mail, password) = (View.Username.Text, View.Mail.Text, View.Password1.Text);
        // The form asks for one name, which therefore also fills the third and fourth argument.
        StaticData.ConstructMasterClient().RegisterNewUser(username, mail, username, username, password, response =>
        {
            SetReadOnly(false);
            View.Spinner.StopSpinning();
            if (response.success) Welcome(username, password);
            else UIManager.DialogMgr.ShowMessageBox(ErrorText.Explain(LocMan.Get("REGISTER_FAILED_BECAUSE"), response.message));
        });
    }

    protected override void InternalAwake()
    {
        View.Back.Clicked += OnBackClick;
        View.Register.Clicked += OnRegisterClick;
        // Leaving the field in another way than by submitting it must not send the form.
        View.Password2.EditEnded += (_, end) =>
        {
            if (end == EditEnd.Submitted) OnRegisterClick();
        };
    }

    private static void LogIn(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData) =>
        UIManager.FindPanel<LoginPanel>(LoginForm)?.LogInSoon();

    // A dollar would let a line break pass behind the text.
    private static bool Matches(string text, string pattern) => !text.EndsWith('\n') && Regex.IsMatch(text, pattern, RegexOptions.CultureInvariant);

    private void Welcome(string username, string password)
    {
        _registered = true;
        // LogIn is handed over as a callback, to run on the dialog's result; the log-in form finds
        // the new name and password in StaticData.
        UIManager.DialogMgr.ShowMessageBox(LocMan.Get("REGISTER_SUCCESS"), LocMan.Get("REGISTER_LETS_GO"), LogIn);
        (StaticData.registeredUsername, StaticData.registeredPassword) = (username, password);
        UIManager.SwitchToPanel(LoginForm);
    }

    /// <summary>The first thing that is wrong, and where.</summary>
    private (string Message, InputField Field)? FindFault()
    {
        // Goes through the form from top to bottom, and tests for empty before the pattern, so
        // that an empty field gets its own message.
        var (username, mail, password) = (View.Username.Text, View.Mail.Text, View.Password1.Text);
        if (username.Length == 0) return (LocMan.Get("REGISTER_ERR_USERNAME_EMPTY"), View.Username);
        if (!Matches(username, MasterClient.UsernameRegex)) return (LocMan.Get("REGISTER_ERR_USERNAME_INVALID"), View.Username);
        if (mail.Length == 0) return (LocMan.Get("REGISTER_ERR_EMAIL_EMPTY"), View.Mail);
        if (!Matches(mail, MasterClient.MailRegex)) return (LocMan.Get("REGISTER_ERR_EMAIL_INVALID"), View.Mail);
        if (password.Length == 0) return (LocMan.Get("REGISTER_ERR_PASSWORD_EMPTY"), View.Password1);
        // A password of exactly PasswordMin characters passes.
        if (password.Length < MasterClient.PasswordMin) return (LocMan.Format("REGISTER_ERR_PASSWORD_TOO_SHORT", MasterClient.PasswordMin), View.Password1);
        if (password != View.Password2.Text) return (LocMan.Get("REGISTER_ERR_PASSWORD_MISMATCH"), View.Password2);
        return null;
    }

    private void SetReadOnly(bool readOnly)
    {
        foreach (var field in View.Fields) field.IsReadOnly = readOnly;
    }

    // A phone would open its keyboard.
    private void Focus(InputField field)
    {
        if (!App.Platform.IsPhone) field.Focus();
    }
}
