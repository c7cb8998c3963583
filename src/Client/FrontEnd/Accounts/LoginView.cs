/*
 * Builds the login screen and switches between its states, without deciding anything itself. The
 * constructor puts two pages in the same place on one card, each behind a Shutter, and
 * ShowCredentials or OpenCredentials swaps them. The title and the server dropdown share a row in
 * the same way, through ShowServers. LoginPanel binds the public controls, reads the fields and
 * locks them during a login.
 */
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Accounts;

/// <summary>A card with two pages: who you could be, and your name and password.</summary>
internal sealed class LoginView
{
    private const float Margin = 36, TitleHeight = 74, ButtonHeight = 104, Gap = 18;

    public readonly HiddenButton Logo;
    public readonly HiddenButton[] Secrets;
    public readonly Dropdown Servers;
    public readonly CustomButton Guest;
    public readonly CustomButton Google;
    public readonly CustomButton Facebook;
    public readonly CustomButton ToCredentials;
    public readonly CustomButton Register;
    public readonly InputField Username;
    public readonly InputField Password;
    public readonly CustomButton FromCredentials;
    public readonly CustomButton Login;
    /// <summary>
    /// Sits on the Login button. Whether it spins is also how LoginPanel knows that an attempt is
    /// running.
    /// </summary>
    public readonly ButtonSpinner Spinner;
    public readonly PanelController Footer;
    public readonly Label Build;

    private readonly Label _title;
    private readonly Shutter _mainPanel;
    private readonly Shutter _loginPanel;

    public LoginView(SceneObject screen)
    {
        var isPhone = screen.Scene.App.Platform.IsPhone;
        // Three buttons and two gaps make 3 * 104 + 2 * 18 = 348. A phone has a fourth row for the
        // services, which adds 104 + 18 and gives 470.
        var pageHeight = 3 * ButtonHeight + 2 * Gap + (isPhone ? ButtonHeight + Gap : 0);
        // Around the page come the title, three gaps and the margin: 348 + 74 + 54 + 36 = 512, or
        // 634 on a phone.
        var (card, logo) = screen.AddAccountCard(pageHeight + TitleHeight + 3 * Gap + Margin);
        Logo = logo.AddHiddenButton("Area");
        // The order matters: LoginPanel numbers the buttons 1 to 4 by their position in this
        // array.
        Secrets = [.. new[] { Anchor.TopLeft, Anchor.TopRight, Anchor.Right, Anchor.Left }.Select(place => AddSecret(screen, place))];

        _title = card.AddLabel("Title", LocMan.Get("LOGIN_TITLE"), Theme.Texts.CardTitle with { Size = 40, MostLines = 1 }).Row(Gap + 6, TitleHeight, Margin, Margin);
        // In the same place as the title, so only one of them may be active. It stays empty, with
        // nothing chosen, until LoginPanel has a list.
        Servers = card.AddDropdown("Servers", [], -1).Row(Gap + 6, TitleHeight, Margin, Margin);

        (_mainPanel, var main) = AddPage(card, "Who", pageHeight, isShown: true);
        Guest = main.AddCustomButton("Guest", LocMan.Get("LOGIN_AS_GUEST"), Theme.Buttons.Play, icon: IconSet.Ball).Tall(ButtonHeight);
        ToCredentials = main.AddCustomButton("Have account", LocMan.Get("LOGIN_HAVE_ACCOUNT"), Theme.Buttons.Normal).Tall(ButtonHeight);
        Register = main.AddCustomButton("Register", LocMan.Get("LOGIN_REGISTER"), Theme.Buttons.Special).Tall(ButtonHeight);
        var services = main.AddRow("Services").Tall(ButtonHeight);
        (Google, Facebook) = (services.AddCustomButton("Google", "Google Play", Theme.Buttons.Plain), services.AddCustomButton("Facebook", "Facebook", Theme.Buttons.Plain));
        // No other machine has them.
        services.SetActive(isPhone);

        (_loginPanel, var form) = AddPage(card, "Credentials", pageHeight, isShown: false);
        Username = form.AddTypedField("Username", "ACCOUNT_USERNAME");
        // As the last field it gets no EnterHandler, since LoginPanel logs in when its edit is
        // submitted.
        Password = form.AddTypedField("Password", "ACCOUNT_PASSWORD", isSecret: true, isLast: true);
        form.AddGroup("Free");
        Login = form.AddFinish("Log in", "LOGIN_LOG_IN");
        Spinner = Login.AddBusySign();
        FromCredentials = card.AddWayBack();
        // The first page is showing, and there is nothing to go back to.
        FromCredentials.Object.SetActive(false);

        var footer = screen.AddGroup("Footer").At(Anchor.Bottom, 0, 12, 680, 24);
        footer.AddComponent<CanvasGroup>();
        Footer = footer.AddComponent<PanelController>();
        // Empty until PrepareToShow writes the build into it.
        Build = footer.AddLabel("Build", "", Theme.Texts.OnColor with { Size = 16, Color = Theme.Colors.Snow.WithAlpha(0.7f) });
        // ChooseServer shows the dropdown later if the log viewer is switched on.
        ShowServers(false);
    }

    /// <summary>
    /// Read from the shutter, so it follows both the animated and the instant change of page.
    /// </summary>
    public bool AsksCredentials => _loginPanel.IsOpen;

    public void ShowServers(bool shown)
    {
        Servers.Object.SetActive(shown);
        _title.Object.SetActive(!shown);
    }

    /// <summary>
    /// The way back belongs to the second page but hangs on the card, outside both shutters, so it
    /// has to be switched along with them.
    /// </summary>
    public void ShowCredentials(bool shown)
    {
        FromCredentials.Object.SetActive(shown);
        (shown ? _mainPanel : _loginPanel).Hide();
        (shown ? _loginPanel : _mainPanel).Show();
    }

    /// <summary>
    /// The same change as ShowCredentials(true) without the movement, for a panel that is only
    /// about to be shown.
    /// </summary>
    public void OpenCredentials()
    {
        FromCredentials.Object.SetActive(true);
        _mainPanel.InstantHide();
        _loginPanel.InstantShow();
    }

    /// <summary>What is still to be typed, or else the button.</summary>
    public void FocusCredentials()
    {
        if (Username.Text.Length == 0 || Password.Text.Length == 0) Username.Focus();
        else Login.Select();
    }

    /// <summary>
    /// Login is not in the list: its spinner shows the wait, and IsBusy turns its clicks away.
    /// </summary>
    public void SetLocked(bool locked)
    {
        foreach (var control in new Control[] { Servers, Username, Password, Google, Facebook, Guest, Register }) control.Interactable = !locked;
    }

    private static (Shutter Shutter, SceneObject Rows) AddPage(SceneObject card, string name, float height, bool isShown)
    {
        // Title row and page fit together: the title starts at 24 and is 74 high, a gap of 18
        // follows, and 24 + 74 + 18 = 116 is where both pages begin.
        var page = card.AddGroup(name).Row(TitleHeight + 2 * Gap + 6, height, Margin, Margin);
        var rows = page.AddStack("Rows", Gap, 0);
        // The object and its shutter get the same start state, since AsksCredentials and the first
        // swap rely on what the shutter believes.
        page.SetActive(isShown);
        return (page.AddShutter(grows: false, isShown: isShown), rows);
    }

    private static HiddenButton AddSecret(SceneObject screen, Vector2 place) => screen.AddHiddenButton("Corner").At(place, 0, 0, 110, 110);
}
