using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// How an object stands without its animation, which moves it from there. When someone else places the object
/// meanwhile, that is its new rest.
/// </summary>
internal sealed class RestPose
{
    private Vector4 _rest;
    private Vector4 _posed;
    private bool _isKnown;

    /// <param name="current">How the object stands now.</param>
    public Vector4 Find(Vector4 current)
    {
        if (!_isKnown || current != _posed)
            _rest = current;
        _isKnown = true;
        return _rest;
    }

    /// <summary>Remembers what the animation makes of it.</summary>
    public Vector4 Pose(Vector4 posed) => _posed = posed;
}
