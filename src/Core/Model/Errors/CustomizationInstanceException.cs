/*
 * Marks one kind of customization failure by type, adding nothing to the message.
 */
namespace Zendria.Core.Model;

public sealed class CustomizationInstanceException(string message) : CustomizationException(message);
