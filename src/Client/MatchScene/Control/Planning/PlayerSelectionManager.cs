using Zendria.Client.MatchScene.Visuals;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>Holds the selected and the hovered player.</summary>
public sealed partial class PlayerSelectionManager : Component
{
    public event Action<PlayerManager?>? selectionChanged;

    public event Action<PlayerManager?>? hoverChanged;

    /// <summary>By team and player.</summary>
    public PlayerManager[][] managers { get; set; } = [[], []];

    public PlayerManager? SelectedPlayer
    {
        get;
        set
        {
            field = value;
            selectionChanged?.Invoke(value);
        }
    }

    public PlayerManager? HoveredPlayer
    {
        get;
        set
        {
            field = value;
            hoverChanged?.Invoke(value);
        }
    }
}
