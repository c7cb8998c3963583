/*
 * Builds the controls of the registration form in its constructor, as a card with a stack of rows,
 * and keeps those that RegisterPanel reads or listens to. The order of the calls is the order of
 * the rows.
 */
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.FrontEnd.Accounts;

internal sealed class RegisterView
{
    public readonly InputField Username;
    public readonly InputField Mail;
    public readonly InputField Password1;
    public readonly InputField Password2;
    public readonly CustomButton Back;
    public readonly CustomButton Register;
    public readonly ButtonSpinner Spinner;

    public RegisterView(SceneObject screen)
    {
        var (card, _) = screen.AddAccountCard(660);
        var rows = card.AddStack("Rows", gap: 16, margin: 36);
        rows.AddLabel("Title", LocMan.Get("REGISTER_TITLE"), Theme.Texts.CardTitle with { Size = 40, MostLines = 1 }).Tall(60);
        Username = rows.AddTypedField("Username", "ACCOUNT_USERNAME");
        Mail = rows.AddTypedField("Mail", "ACCOUNT_MAIL");
        Password1 = rows.AddTypedField("Password", "ACCOUNT_PASSWORD", isSecret: true);
        Password2 = rows.AddTypedField("Repeated", "ACCOUNT_PASSWORD_AGAIN", isSecret: true, isLast: true);
        Register = rows.AddFinish("Register", "REGISTER_REGISTER");
        Spinner = Register.AddBusySign();
        Back = card.AddWayBack();
    }

    /// <summary>
    /// Whoever adds a field must add it here too: the panel clears and locks the fields through
    /// this list, which is made anew at each call.
    /// </summary>
    public InputField[] Fields => [Username, Mail, Password1, Password2];
}
