/*
 * Opens the league screens on a signed-in session and gives the tests short words for what a user
 * does there. Elements are found by name in the current panel, among those that are active, so a
 * test can't read or press what is hidden. Press, Open and Agree wait afterwards; Type doesn't,
 * and answers from the session are given by the test, which must then call Wait itself.
 */
using Zendria.Client.FrontEnd.Leagues;
using Zendria.Gallery.Screens.Competition;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Client.FrontEnd.Tests.Leagues;

/// <summary>The screens of private leagues, with a league in every phase.</summary>
internal sealed class LeagueFixture : SignedInFixture
{
    public LeagueFixture(bool own = true) : base((scene, session) =>
    {
        session.AddLeagues(own);
        LeagueScreens.Build(scene, "real-leagues");
    })
    {
        Wait();
        // The list asks for itself.
        Session.SocialCalls.Clear();
    }

    /// <summary>
    /// Null when no dialog is open, so a test can tell silence from an empty message.
    /// </summary>
    public static string? Message => UIManager.DialogMgr.DialogActive ? HubFixture.ReadText(UIManager.DialogMgr, "Message") : null;

    public void Open(string league)
    {
        LeagueDetailsPanel.Open(Session.PrivateLeagues.PrivateLeagues[league]);
        Wait();
    }

    /// <summary>What the element says, if it can be seen; in brackets if it can't be pressed.</summary>
    public static string Read(string name)
    {
        var element = Find(name);
        var text = element.GetComponentInChildren<Label>()?.Text ?? "";
        return element.GetComponent<Button>() is { Interactable: false } ? $"({text})" : text;
    }

    public static string ReadField(string name) => Find(name).GetComponent<InputField>()!.Text;

    public void Press(string name)
    {
        Find(name).GetComponent<Button>()!.Click();
        Wait();
    }

    /// <summary>
    /// EndEditing is part of it, because a field's text is checked and corrected when editing ends.
    /// </summary>
    public static void Type(string name, string text)
    {
        var field = Find(name).GetComponent<InputField>()!;
        field.Focus();
        field.Text = text;
        field.EndEditing();
    }

    /// <summary>Agrees to the box that is shown.</summary>
    public void Agree(string typed = "")
    {
        // The text has to be in the field before the box is confirmed, as confirming reads it.
        if (typed.Length > 0) UIManager.DialogMgr.Object.GetComponentInChildren<InputField>()!.Text = typed;
        UIManager.DialogMgr.ConfirmDialog(UIManager.DialogMgr.ActiveDialogUID);
        Wait();
    }

    public void Wait() => Host.Step(90);

    public override void Dispose()
    {
        // Errors that the host has collected fail the test here, even if its own checks have
        // passed.
        Assert.Empty(Host.Errors);
        base.Dispose();
    }

    private static SceneObject Find(string name) =>
        Search(UIManager.instance!.CurrentPanel!.Object, name) ?? throw new InvalidOperationException($"\"{name}\" isn't shown.");

    /// <summary>
    /// Searches depth first and skips an inactive object with everything below it, so a hidden
    /// namesake doesn't get in the way. The first match wins.
    /// </summary>
    private static SceneObject? Search(SceneObject place, string name) =>
        !place.ActiveSelf ? null : place.Name == name ? place : place.Children.Select(child => Search(child, name)).FirstOrDefault(static found => found is not null);
}
