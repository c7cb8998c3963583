namespace Zendria.Core.Records;

public interface IItemCount
{
    IItem Item { get; set; }
    int Count { get; set; }
}
