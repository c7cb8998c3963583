/*
 * Lets callers catch this customization failure alone or through its base class.
 */
namespace Zendria.Core.Model;

public sealed class CustomizationDataException(string message) : CustomizationException(message);
