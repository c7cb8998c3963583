/*
 * Holds what a component for choosing things on the pitch is set up with: an order of preference,
 * a listener and two camera references. The nested enum and interface are the types of the first
 * two, and whoever owns the component assigns them all from outside.
 */
using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Core.Model;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>Turns the pointer on the pitch into selections, and drags into camera movements.</summary>
public sealed partial class DuRariRororado : Component
{
    public enum SelectionPriorityMode
    {
        /// <summary>
        /// Being zero, this is what selectionPriority holds until somebody sets it.
        /// </summary>
        AllEqual = 0,
        HomePlayer_AwayPlayer_Ground = 1,
        AwayPlayer_HomePlayer_Ground = 2,
        MarkedGround_HomePlayer_AwayPlayer_Ground = 3,
        MarkedGround_AwayPlayer_HomePlayer_Ground = 4,
    }

    /// <summary>
    /// The player may be null in all but the right click, so an implementer has to cope with
    /// nobody.
    /// </summary>
    public interface GameplaySelectionProcessor
    {
        void ProcessPointerDown(PlayerInstance? player, bool tile, int x, int y);

        void ProcessSelection(PlayerInstance? player, bool tile, int x, int y);

        void ProcessHover(PlayerInstance? player);

        void ProcessRightClick();
    }

    public SelectionPriorityMode selectionPriority { get; set; }

    public GameplaySelectionProcessor? selectionListener { get; set; }

    public Camera? raycastCamera { get; set; }

    public ZiZezoriDivodivova? camController { get; set; }

    /// <summary>
    /// Constant, so a caller that branches on it takes the same way even during a camera movement.
    /// </summary>
    public bool IsScrolling => false;
}
