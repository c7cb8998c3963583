namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>A row of the statistics: both sides' values against each other. The better side shines.</summary>
public sealed class MatchStatBar : Component
{
    public Panel leftFill { get => Need(field); set; }

    public Panel rightFill { get => Need(field); set; }

    public PanelStyle orangeFill { get; set; } = Theme.Panels.BarFill;

    public PanelStyle greyFill { get; set; } = Theme.Panels.BarFill;

    public Slider sliderLeft { get => Need(field); set; }

    public Slider sliderRight { get => Need(field); set; }

    public Label lblLeftValue { get => Need(field); set; }

    public Label lblRightValue { get => Need(field); set; }

    public Label lblTitle { get => Need(field); set; }

    /// <summary>Each side keeps its colour from row to row.</summary>
    public void Dye(Color left, Color right) => (leftFill.Color, rightFill.Color) = (left, right);

    /// <param name="title">What is counted.</param>
    /// <param name="leftTxt">The home side's value as it is shown.</param>
    /// <param name="rightTxt">The away side's.</param>
    /// <param name="valLeft">The home side's value.</param>
    /// <param name="valRight">The away side's.</param>
    /// <param name="flipped">The away side stands on the left.</param>
    public void Set(string title, string leftTxt, string rightTxt, float valLeft, float valRight, bool flipped)
    {
        if (flipped) (leftTxt, rightTxt, valLeft, valRight) = (rightTxt, leftTxt, valRight, valLeft);
        if (valLeft == 0 && valRight == 0) (valLeft, valRight) = (1, 1);
        var leftLeads = valLeft >= valRight;
        (leftFill.Style, rightFill.Style) = leftLeads ? (orangeFill, greyFill) : (greyFill, orangeFill);
        (sliderLeft.Value, sliderRight.Value) = (valLeft / (valLeft + valRight), valRight / (valLeft + valRight));
        (lblTitle.Text, lblLeftValue.Text, lblRightValue.Text) = (title, leftTxt, rightTxt);
        Object.SetActive(true);
    }
}
