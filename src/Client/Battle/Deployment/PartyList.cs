using System.Numerics;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>The row of heroes, or that of monsters. One lies in front; the other waits below the screen.</summary>
public sealed class PartyList : Component
{
    public const float SwitchTime = 0.5f;

    private const int MIN_SHOW_EDITPARTYOBJ = 8;
    private const float BehindAlpha = 0.3f;

    private readonly List<EditPartyObj> _slots = [];

    [Wired(".")] private CanvasGroup _group = null!;
    [Wired(".")] private TweenPosition _slide = null!;
    [Wired] private Text BtnArea = null!;
    [Wired] private SceneObject Cover = null!;
    [Wired] private Template Slot = null!;

    /// <summary>For a new slot, before it is filled.</summary>
    public Action<EditPartyObj>? SlotMade { get; set; }

    [Wired] public ScrollView View { get; private set; } = null!;

    public string Title => BtnArea.Content;

    public IReadOnlyList<EditPartyObj> Slots => _slots;

    /// <param name="isPadded">Empty frames follow a short list.</param>
    public void Show<T>(IReadOnlyList<T> members, Action<EditPartyObj, T> fill, bool isPadded)
    {
        var count = Math.Max(members.Count, isPadded ? MIN_SHOW_EDITPARTYOBJ : 0);
        for (; _slots.Count > count; _slots.RemoveAt(_slots.Count - 1))
            _slots[^1].Object.Destroy();
        while (_slots.Count < count)
        {
            _slots.Add(Slot.Copy<EditPartyObj>(View.Content!.Object));
            SlotMade?.Invoke(_slots[^1]);
        }
        for (var i = 0; i < count; i++)
        {
            if (i < members.Count)
                fill(_slots[i], members[i]);
            else
                _slots[i].Empty(false);
        }
        View.Offset = default;
    }

    /// <summary>Whether a point of the screen is neither above nor below the row.</summary>
    public bool IsLevelWith(Vector2 point) => View.Box.Rect.Contains(Pointer.PlaceOn(View.Object, point) with { X = 0 });

    /// <summary>The list takes no touches on its way.</summary>
    public void MoveTo(Vector3 place)
    {
        Cover.Active = true;
        (_slide.from, _slide.to, _slide.duration) = (_slide.value, place, SwitchTime);
        _slide.ResetToPlay();
    }

    public void ShowInFront(bool isInFront)
    {
        BtnArea.Object.Active = isInFront;
        _group.Alpha = isInFront ? 1 : BehindAlpha;
        if (!isInFront)
            Object.SetFirstSibling();
    }

    public void Uncover() => Cover.Active = false;
}
