namespace Zendria.Engine.Platform;

public interface IShareSheet
{
    /// <summary>Offers a text to the user's other apps. False if there is no such way.</summary>
    bool Share(string subject, string text);
}
