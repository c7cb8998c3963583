using Zendria.Client.Ui.Controls;

namespace Zendria.Client.FrontEnd.Lineup;

public sealed partial class LineupItemController
{
    public CustomButton button { get => Need(field); set; }

    /// <summary>Shines around the tile of the selected player and of those who could take his place.</summary>
    public Graphic background { get => Need(field); set; }

    public Image imgPortrait { get => Need(field); set; }

    public Graphic gradientBackground { get => Need(field); set; }

    public Label lblType { get => Need(field); set; }

    public Graphic typeBackground { get => Need(field); set; }

    public Label lblName { get => Need(field); set; }

    public SceneObject powerupPanel { get => Need(field); set; }

    public Image powerupIcon { get => Need(field); set; }

    public Slider progressionSlider { get => Need(field); set; }

    public Graphic progressionFill { get => Need(field); set; }

    public Label progressionText { get => Need(field); set; }

    public Image progressionLevel { get => Need(field); set; }

    /// <summary>For cards, then for squad players.</summary>
    public IReadOnlyList<Sprite> levelBadges { get; set; } = [];
}
