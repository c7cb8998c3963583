namespace Zendria.Engine.Platform;

/// <param name="Name">Shown to others.</param>
/// <param name="Credential">What the backend checks; it is never stored or logged.</param>
public sealed record SignedInUser(string Name, string Credential)
{
    public string AvatarAddress { get; init; } = "";

    public string MailAddress { get; init; } = "";

    // Records print all their members; this one holds a secret.
    public override string ToString() => Name;
}
