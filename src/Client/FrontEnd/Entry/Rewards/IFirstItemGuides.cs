namespace Zendria.Client.FrontEnd.Entry.Rewards;

/// <summary>Shows what to do with the first thing of a kind, over the screen that comes next.</summary>
public interface IFirstItemGuides
{
    void StartFirstCrest();

    void StartFirstKit();

    void StartFirstPlayer();
}
