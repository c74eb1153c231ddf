/*
 * Holds a track's keys in order of time; At finds the first one later than the time and eases
 * towards it from its predecessor.
 */
using System.Numerics;

namespace Vyr.Engine;

/// <summary>Values at moments, and the way between them.</summary>
internal sealed class AnimationKeys(IReadOnlyList<(float Time, Vector4 Value)> keys, Ease ease)
{
    public float Length => keys[^1].Time;

    public Vector4 At(float time)
    {
        if (time <= keys[0].Time)
            return keys[0].Value;
        for (var i = 1; i < keys.Count; i++)
        {
            // Going on at equality means that keys sharing a moment never become a pair, whose
            // length of zero would divide below.
            if (time >= keys[i].Time)
                continue;
            var (from, to) = (keys[i - 1], keys[i]);
            return Vector4.Lerp(from.Value, to.Value, ease.At((time - from.Time) / (to.Time - from.Time)));
        }

        return keys[^1].Value;
    }
}
