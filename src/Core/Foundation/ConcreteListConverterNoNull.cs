/*
 * Takes all its behaviour from ConcreteListConverter, adding only a sealed type.
 */
namespace Zendria.Core.Foundation;

public sealed class ConcreteListConverterNoNull<TListNodeConcrete, TListNodeAbstract>
    : ConcreteListConverter<TListNodeConcrete, TListNodeAbstract>
    where TListNodeConcrete : TListNodeAbstract;
