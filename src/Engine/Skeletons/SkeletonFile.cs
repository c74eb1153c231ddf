/*
 * Turns a skeleton's text into its bones, slots and clips. Read hands the lines to ReadLine, whose
 * first word picks the kind; other lines go to ReadChange and extend the clip begun last. Names
 * are looked up only among what stands above, so sprites, parents and slots must come before the
 * lines that use them. Clip lengths are settled last, and bad names or points throw
 * FormatException.
 */
using System.Numerics;
using static Vyr.Engine.AnimationText;

namespace Vyr.Engine;

/// <summary>Reads the text form of skeletons; <c>docs/skeletons.md</c> describes it.</summary>
internal sealed class SkeletonFile(Skeleton skeleton, Func<string, Sprite[]> loadSprites)
{
    private const string Nothing = "-";

    private readonly List<Sprite> _sprites = [];

    /// <summary>The clip that the lines are about.</summary>
    private SkeletonClip? _clip;

    public static Skeleton Read(AssetFile file) => Read(file.Name, file.ReadText(), static folder => Asset.LoadAll<Sprite>(folder));

    public static Skeleton Read(string name, string text, Func<string, Sprite[]> loadSprites)
    {
        var skeleton = new Skeleton(name);
        ReadLines(text, new SkeletonFile(skeleton, loadSprites).ReadLine);
        // A length of 0 counts as not given and becomes the latest key: changes ending at 0.5 and
        // pictures at 0.8 give 0.8. This must wait until all changes are read; a clip without any
        // stays at 0, where Max alone would throw.
        foreach (var clip in skeleton.Clips.Values.Where(clip => clip.Length == 0))
        {
            var ends = clip.Changes.Select(change => change.Keys.Length).Concat(clip.Pictures.Select(picture => picture.Keys[^1].Time));
            clip.Length = ends.DefaultIfEmpty(0).Max();
        }

        return skeleton;
    }

    private void ReadLine(string[] words)
    {
        switch (words[0])
        {
            case "sprites":
                _sprites.AddRange(loadSprites(Word(words, 1)));
                break;
            case "bone":
                // Since a parent must already be listed, it gets the lower index, which
                // SkeletonPose.Join needs to place it first.
                var parent = Word(words, 2) == Nothing ? -1 : FindBone(words[2]);
                skeleton.Bones.Add(new Skeleton.Bone(words[1], parent, Point(Word(words, 3))));
                break;
            case "slot":
                var bone = FindBone(Word(words, 2));
                skeleton.Slots.Add(new Skeleton.Slot(words[1], bone, Point(Word(words, 3)), words.Length > 4 ? FindSprite(words[4]) : null));
                break;
            case "clip":
                _clip = new SkeletonClip(Word(words, 1)) { Length = words.Length > 2 ? Number(words[2]) : 0 };
                if (_clip.Length < 0 || !skeleton.Clips.TryAdd(_clip.Name, _clip))
                    throw new FormatException($"'{_clip.Name}' is there already, or its length is below 0.");
                break;
            default:
                // The words above win, so a bone or slot named "clip" can't be changed here.
                ReadChange(_clip ?? throw new FormatException($"'{words[0]}' needs a clip above it."), words);
                break;
        }
    }

    private void ReadChange(SkeletonClip clip, string[] words)
    {
        if (Word(words, 1) == "show")
        {
            _ = Word(words, 2);
            // Dress stops at the first key later than now, and Read takes the last as the end, so
            // keys must be in time order and not empty.
            clip.Pictures.Add((FindSlot(words[0]), [.. words[2..].Select(ReadPicture).OrderBy(key => key.Time)]));
            return;
        }

        // Targets are indices into Bones or Slots, depending on the property.
        var (target, property) = words[1] switch
        {
            "move" => (FindBone(words[0]), SkeletonClip.Property.Move),
            "turn" => (FindBone(words[0]), SkeletonClip.Property.Turn),
            "scale" => (FindBone(words[0]), SkeletonClip.Property.Scale),
            "alpha" => (FindSlot(words[0]), SkeletonClip.Property.Alpha),
            "color" => (FindSlot(words[0]), SkeletonClip.Property.Color),
            _ => throw new FormatException($"'{words[1]}' is none of move, turn, scale, show, alpha and color."),
        };
        clip.Changes.Add((target, property, ReadKeys(words)));
    }

    /// <summary>
    /// "0.2:open" shows from 0.2 seconds, plain "open" from 0.
    /// </summary>
    private (float Time, Sprite? Sprite) ReadPicture(string word) =>
        word.Split(':') is [var time, var name] ? (Number(time), FindSprite(name)) : (0, FindSprite(word));

    private int FindBone(string name) =>
        skeleton.Bones.FindIndex(bone => bone.Name == name) is var found and >= 0 ? found : throw new FormatException($"There is no bone '{name}'.");

    private int FindSlot(string name) =>
        skeleton.Slots.FindIndex(slot => slot.Name == name) is var found and >= 0 ? found : throw new FormatException($"There is no slot '{name}'.");

    /// <summary>
    /// "-" gives null, an empty slot; among equal names the sprite loaded first wins.
    /// </summary>
    private Sprite? FindSprite(string name) =>
        name == Nothing ? null : _sprites.Find(sprite => sprite.Name == name) ?? throw new FormatException($"There is no sprite '{name}'.");

    private static Vector2 Point(string word) =>
        word.Split(',') is [var x, var y] ? new Vector2(Number(x), Number(y)) : throw new FormatException($"'{word}' is no point, such as 0,120.");
}
