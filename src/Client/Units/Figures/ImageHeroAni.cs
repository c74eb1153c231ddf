using System.Collections;
using System.Numerics;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;
using Vyr.Engine;

namespace Vyr.Units;

/// <summary>A hero, monster or enemy as a small figure in a window. Its soles stand at its object's place; it looks to the left.</summary>
public sealed partial class ImageHeroAni : Component
{
    public const string Layout = "GUI/Figures/ImageHeroAni";

    [Wired(".")] public TweenPosition TwnP = null!;
    [Wired(".")] public TweenAlpha TwnA = null!;
    [Wired(".")] public CanvasGroup CanvasGroup = null!;
    [Wired] public Image? Shadow;

    private Sprite[] AllSprites = [];
    private bool m_IsShowShadow = true;
    private Routine? _load;
    private Action? _faded;

    public enum AniState
    {
        Wait = 0,
        Move = 1,
        Jump = 2,
        Jump_Loop = 3,
        Atk = 4,
        Down = 5,
        Cost = 6,
        Drag = 7,

        /// <summary>Drops in from above, and then waits.</summary>
        Show = 8,
        Hurt = 9,
        Victory = 10,
    }

    public SceneObject? Hero { get; private set; }

    public Image? HeroPic { get; private set; }

    public Animator? Animator { get; private set; }

    /// <summary>The first frame of its waiting.</summary>
    public Sprite? StandingPicture => Array.Find(AllSprites, sprite => sprite.Name.Contains("wf-1"));

    public AniState State { get; private set; }

    /// <summary>For the figures that are loaded from now on; black leaves their outline.</summary>
    public Color Tint { get; set; } = Color.White;

    public bool IsLoadEnd { get; private set; } = true;

    public bool IsShowShadow
    {
        get => m_IsShowShadow;
        set => ShowShadow(m_IsShowShadow = value);
    }

    public void SetData(HeroSetting? hero) => Load(hero?.SDPath(), "hero group is null");

    public void SetData(MonsterSetting? monster) => Load(monster?.SDPath(), "monster setting is null");

    public void SetData(EnemySetting? enemy) => Load(enemy?.SDPath(), "enemy Setting is null");

    /// <summary>Plays the state, as soon as the figure is there.</summary>
    public void SetAniState(AniState state)
    {
        State = state;
        if (Animator == null)
            return;
        if (state == AniState.Show)
        {
            BeginShow();
        }
        else if (NameOf(state) is { Length: > 0 } name)
        {
            Animator.Enabled = true;
            Animator.Play(name);
        }
    }

    /// <summary>In seconds; -1 while there is no figure, and for a state that it lacks.</summary>
    public float GetAnimationLength(AniState state) =>
        Animator == null ? -1
        : state == AniState.Show ? DropTime + LandingTime
        : Animator.Has(NameOf(state)) ? Animator.LengthOf(NameOf(state))
        : -1;

    /// <summary>White leaves the shadow as it is drawn. Ends a change of colour that is under way.</summary>
    public void SetShadowColor(Color color) => RunShadowTweenColor(color, 0);

    public void RunShadowTweenColor(Color color, float duration)
    {
        if (Shadow != null)
            TweenColor.Begin(Shadow.Object, duration, color);
    }

    public void SetAlpha(float alpha) => CanvasGroup.Alpha = alpha;

    public void RunTweenPosition(
        Vector3 from, Vector3 to, float duration, int count, bool worldSpace = false, UITweener.Style style = UITweener.Style.Count)
    {
        (TwnP.worldSpace, TwnP.from, TwnP.to, TwnP.duration, TwnP.playCount, TwnP.style) = (worldSpace, from, to, duration, count, style);
        TwnP.ResetToPlay();
    }

    public void StopTweenPosition() => TwnP.Enabled = false;

    /// <param name="finished">Runs once, when this fade ends; not if another takes its place.</param>
    public void RunTweenAlpha(float from, float to, float duration, int count, Action? finished = null)
    {
        (TwnA.from, TwnA.to, TwnA.duration, TwnA.playCount) = (from, to, duration, count);
        _faded = finished;
        TwnA.ResetToPlay();
    }

    protected override void OnCreated() => TwnA.onFinished += _ =>
    {
        var faded = _faded;
        _faded = null;
        faded?.Invoke();
    };

    // Also takes up a drop that had to wait, or that was cut off.
    protected override void OnEnabled() => SetAniState(State);

    protected override void OnDestroyed() => _load?.Stop();

    private static string NameOf(AniState state) => state switch
    {
        AniState.Wait => "wf",
        AniState.Move => "rf",
        AniState.Jump => "jf",
        AniState.Jump_Loop => "jf_loop",
        AniState.Atk => "af",
        AniState.Down => "df",
        AniState.Cost => "c",
        AniState.Drag => "dg",
        AniState.Hurt => "hf",
        AniState.Victory => "v",
        _ => "",
    };

    private void ShowShadow(bool isShown) => Shadow?.Object.Active = isShown;

    private void Load(string? folder, string complaint)
    {
        if (folder == null)
        {
            EngineLog.Error(complaint);
            return;
        }

        StopRoutines();
        _load?.Stop();
        Hero.OrNone()?.Destroy();
        (Hero, HeroPic, Animator, IsLoadEnd) = (null, null, null, false);
        // Screens fill their figures while these are hidden, and hide them while they load.
        _load = Routine.StartFree(LoadSprite(folder));
    }

    private IEnumerator LoadSprite(string folder)
    {
        var figure = AssetLoader.LoadAsync<Template>($"{folder}/prefabs/Image{AssetExtension.Template}");
        var sprites = AssetLoader.LoadAllAsync<Sprite>(folder);
        yield return sprites;
        yield return figure;
        IsLoadEnd = true;
        if (figure.GetAsset() is not { } template)
            yield break;
        AllSprites = sprites.GetAllAssets() ?? [];
        Hero = template.Copy(Object);
        Hero.SetLayer(Object.Layer);
        (HeroPic, Animator) = (Hero.Get<Image>(), Hero.Get<Animator>());
        HeroPic?.Color = Tint;
        SetAniState(State);
    }
}
