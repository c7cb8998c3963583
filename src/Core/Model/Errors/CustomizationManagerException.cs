/*
 * Tells this failure apart from the other customization failures by its type alone.
 */
namespace Zendria.Core.Model;

public sealed class CustomizationManagerException(string message) : CustomizationException(message);
