namespace Zendria.LocalBackend.Store;

/// <param name="Since">All that was saved later is gone; none when nothing is left.</param>
internal sealed record StoreLoss(DateTime? Since);
