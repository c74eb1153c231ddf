using System.Runtime.CompilerServices;
using Vyr.Engine;

namespace Vyr.Runtime;

/// <summary>Makes the game's components known to layouts, whichever program or test loads the game.</summary>
internal static class ClientComponents
{
    [ModuleInitializer]
    internal static void Register() => ComponentTypes.Register(typeof(ClientComponents).Assembly);
}
