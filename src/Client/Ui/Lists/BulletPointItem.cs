/*
 * Shows a string by copying it into the text label, if one is set.
 */
namespace Zendria.Client.Ui.Lists;

public sealed class BulletPointItem : QovListItem<string>
{
    public Label? bulletPoint { get; set; }

    public Label? text { get; set; }

    protected override void pullData()
    {
        text?.Text = MyItem;
    }
}
