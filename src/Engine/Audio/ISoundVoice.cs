namespace Vyr.Engine;

/// <summary>A clip on its way through the sound device.</summary>
internal interface ISoundVoice
{
    /// <summary>Everything was heard.</summary>
    bool IsDone { get; }

    /// <summary>Follows the source's state and keeps the device supplied. Called every frame.</summary>
    void Update();

    void Stop();
}
