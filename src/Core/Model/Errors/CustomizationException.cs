/*
 * Gives the customization failures a common base that one catch clause can cover.
 */
namespace Zendria.Core.Model;

public abstract class CustomizationException(string message) : Exception(message);
