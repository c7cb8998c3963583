using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>A row of the statistics: both sides' values against each other.</summary>
public sealed partial class MatchStatBar : Component
{
    public void Set(string title, string leftTxt, string rightTxt, float valLeft, float valRight, bool flipped) { }
}
