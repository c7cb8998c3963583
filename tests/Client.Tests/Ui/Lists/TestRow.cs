/*
 * Records the row's width at creation and counts its data refreshes, so that a test can read both
 * back.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.Tests.Ui.Lists;

internal sealed class TestRow : QovListItem<string?>
{
    public float CreatedWidth { get; private set; }

    public int Refreshes { get; private set; }

    protected override void OnCreated() => CreatedWidth = Object.Rect.Rect.Width;

    protected override void pullData() => Refreshes++;
}
