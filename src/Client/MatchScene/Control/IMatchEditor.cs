namespace Zendria.Client.MatchScene.Control;

/// <summary>What the scene asks of the editor that can change a running match.</summary>
public interface IMatchEditor
{
    bool Active { get; set; }
}
