using Zendria.Client.Ui.Lists;
using Zendria.Core.Customization;

namespace Zendria.Client.Customization.Editing;

/// <summary>What can be put into a slot.</summary>
public sealed class CustomizationsList : QovListContainer<ResourceNode>;
