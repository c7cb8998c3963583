/*
 * Sealed kind of customization failure that handlers distinguish by type and message.
 */
namespace Zendria.Core.Model;

public sealed class CustomizationSchemeException(string message) : CustomizationException(message);
