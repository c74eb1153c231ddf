/*
 * Offers a plain field, a secret one and an array of its own type, which allows nesting.
 */
using Norv.Network.Protocols;
using Norv.Serialization;

namespace Norv.Tests.Network;

/// <summary>A message for tests.</summary>
public class Letter : ProtocolBase
{
    public uint Number;

    [Secret]
    public string? Password;

    public Letter[]? Enclosed;
}
