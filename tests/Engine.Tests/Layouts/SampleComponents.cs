/*
 * Registers this assembly's components on load, so layouts can name them.
 */
using System.Runtime.CompilerServices;
using Vyr.Engine;

namespace Engine.Tests;

internal static class SampleComponents
{
    [ModuleInitializer]
    internal static void Register() => ComponentTypes.Register(typeof(SampleComponents).Assembly);
}
