using System.Reflection;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Tools;

/// <remarks>What heroes say without a row that names it.</remarks>
public sealed partial class ContentCheck
{
    /// <summary>A hero may have no voice. What none of them says has another name than the game asks for.</summary>
    private IEnumerable<string> FindLostVoices() =>
        from line in typeof(Voices).GetFields(BindingFlags.Public | BindingFlags.Static)
        let name = (string)line.GetRawConstantValue()!
        where !settings.Heros.Any(hero => Asset.Exists<SoundClip>($"Voice/{Voices.Of(hero.Id, name)}"))
        select $"Voices/voices.series.xml: there is no line {name} ({line.Name}), and the game asks for it.";
}
