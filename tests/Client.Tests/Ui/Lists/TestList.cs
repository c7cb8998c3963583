/*
 * Closes the generic list container over nullable strings for tests.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.Tests.Ui.Lists;

internal sealed class TestList : QovListContainer<string?>;
