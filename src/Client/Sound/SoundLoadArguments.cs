namespace Vyr.Sound;

/// <summary>Which sound a channel was asked for.</summary>
public sealed record SoundLoadArguments(string Name, string Extension, string Path, bool IsLoop, bool IsLang = false)
{
    public string AssetPath => $"{Path}{Name}.{Extension}";
}
