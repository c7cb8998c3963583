/*
 * Shows the log-in panel over a replaced transport, and plays a script that switches to the log-in
 * form, waits until its password field is active and fills in both fields without sending them.
 */
using Zendria.Client.Backend.Http;
using Zendria.Client.FrontEnd.Accounts;
using Zendria.Gallery.Screens.Competition;

namespace Zendria.Gallery.Screens.Start;

/// <summary>A user with an account types his name and password.</summary>
internal sealed class LoginPage : ScreenPage<LoginPanel>
{
    protected override void Prepare(LoginPanel screen) => NetWrapper.Transport = new DeadLine();

    protected override void Play(GalleryScript script)
    {
        script.Do("I have an account", static () => Screen.OnSwitchToLogin());
        script.Until("the form is open", static () => Field("Password") is { Object.ActiveInHierarchy: true });
        script.Do("type", static () => (Field("Username").Text, Field("Password").Text) = ("robin_otter", "goalgoal"));
    }

    /// <summary>
    /// Looks the field up anew on each call, and throws if none has this name.
    /// </summary>
    private static InputField Field(string name) => Screen.Object.GetComponentsInChildren<InputField>().First(field => field.Object.Name == name);
}
