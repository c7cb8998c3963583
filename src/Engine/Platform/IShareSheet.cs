namespace Zendria.Engine.Platform;

public interface IShareSheet
{
    /// <summary>Offers a text to the user's other apps, in a list with this title. False if there is no such way.</summary>
    bool Share(string title, string subject, string text);
}
