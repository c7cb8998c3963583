/*
 * Closes the generic list over strings; layout, scrolling and snapping are inherited.
 */
namespace Zendria.Client.Ui.Lists;

public sealed class BulletList : QovListContainer<string>;
