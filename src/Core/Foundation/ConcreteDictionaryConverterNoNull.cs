/*
 * Takes all its behaviour from ConcreteDictionaryConverter, adding only a sealed type whose
 * concrete keys and values must fit the abstract ones.
 */
namespace Zendria.Core.Foundation;

public sealed class ConcreteDictionaryConverterNoNull<TDictKeyConcrete, TDictValueConcrete, TDictKeyAbstract, TDictValueAbstract>
    : ConcreteDictionaryConverter<TDictKeyConcrete, TDictValueConcrete, TDictKeyAbstract, TDictValueAbstract>
    where TDictKeyConcrete : notnull, TDictKeyAbstract
    where TDictKeyAbstract : notnull
    where TDictValueConcrete : TDictValueAbstract;
