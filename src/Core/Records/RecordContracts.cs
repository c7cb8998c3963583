using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;
using Zendria.Core.Records.Matches;

namespace Zendria.Core.Records;

/// <summary>Members are written in declaration order, those of a base record first; but a match's set-up follows the record that has it.</summary>
internal sealed class RecordContracts : DefaultContractResolver
{
    protected override IList<JsonProperty> CreateProperties(Type type, MemberSerialization memberSerialization) =>
        [.. base.CreateProperties(type, memberSerialization).OrderBy(property => property.DeclaringType == typeof(MatchDescriptor) ? int.MaxValue : Depth(property.DeclaringType))];

    private static int Depth(Type? type) => type is null ? 0 : 1 + Depth(type.BaseType);
}
