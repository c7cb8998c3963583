using Zendria.Client.Ui.Lists;

namespace Zendria.Client.Tests.Ui.Lists;

internal sealed class TestRow : QovListItem<string>
{
    public int Refreshes { get; private set; }

    protected override void pullData() => Refreshes++;
}
