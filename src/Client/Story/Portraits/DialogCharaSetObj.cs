using System.Collections;
using System.Numerics;
using Assets.Modules.Dialog;
using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Story;

/// <summary>One portrait of a talk. Its parent stands at the middle of the screen and holds the talk's portraits.</summary>
public sealed partial class DialogCharaSetObj : GameComponent
{
    public const string Layout = "GUI/Dialog/DialogCharaSetObj";

    /// <summary>By <see cref="HeroPosType"/>, from the middle of the screen.</summary>
    public static readonly float[] Places = [-720, -640, -560, -480, -280, -160, 0, 160, 280, 480, 560, 640, 720];

    private const float UpsideDownLift = 200;

    private static readonly Vector3 Parked = new(3000, 3000, 0);

    [Wired] public HeroLook Look = null!;
    [Wired] private Mask PicBlock = null!;
    [Wired("PicBlock")] private Image BlockAlpha = null!;
    [Wired] private SceneObject ScaleSetArea = null!;
    [Wired(".")] private CanvasGroup Group = null!;

    private Box? m_ReferenceCanvasScaler;

    /// <summary>Its colour while nothing hurts: lit or dimmed.</summary>
    private Color _light = Color.White;

    public DialogHeroInfo HeroInfo { get; private set; } = new();

    /// <summary>Sets the portrait up and puts it at its place at once.</summary>
    public void SetData(DialogHeroInfo info) => StartRoutine(SetData(null, info));

    /// <summary>Sets the portrait up. With a canvas, over whose width the places spread, it stays out of sight until <see cref="ResetPos"/>.</summary>
    public IEnumerator SetData(Box? referenceCanvas, DialogHeroInfo info)
    {
        (m_ReferenceCanvasScaler, HeroInfo) = (referenceCanvas, info);
        PicBlock.Object.Active = false;
        if (Settings.Heros.Find(info.uDialogHeroId) is { } hero)
            yield return ChangeHero(hero, info);
        if (!this.Alive())
            yield break;
        Apply(info);
        if (referenceCanvas == null)
            Object.LocalPosition = PlaceOf(info);
        if (info.cDebutFuncType == 0)
            PicBlock.Object.Active = true;
        SetEyeAction();
    }

    /// <summary>For the editor: in sight without its entrance, and with open eyes.</summary>
    public IEnumerator StandStill(DialogHeroInfo info)
    {
        yield return SetData(null, info);
        PicBlock.Object.Active = true;
        CloseEyeAction();
    }

    /// <summary>Goes on to the record of a later step.</summary>
    public IEnumerator UpdateData(DialogHeroInfo info)
    {
        StopMove();
        StopFade();
        Group.Alpha = 1;
        var hero = Settings.Heros.Find(info.uDialogHeroId);
        var isOther = hero != null && info.uDialogHeroId != HeroInfo.uDialogHeroId;
        if (isOther)
        {
            yield return ChangeHero(hero!, info);
            if (!this.Alive())
                yield break;
        }
        else if (hero != null)
        {
            PlaceBody(hero, info);
            if (info.cHeroExpressionType != HeroInfo.cHeroExpressionType)
            {
                StartLook(hero, info, withBody: false);
                SetEyeAction();
            }
        }

        Apply(info);
        if (info.cHeroPosType != HeroInfo.cHeroPosType || (isOther && m_ReferenceCanvasScaler == null))
            Object.LocalPosition = PlaceOf(info);
        HeroInfo = info;
    }

    /// <summary>Orders the portraits beside it by their depths, the lowest at the back.</summary>
    public void SetDepth()
    {
        var portraits = Object.Parent?.Children.Select(child => child.Get<DialogCharaSetObj>()).OfType<DialogCharaSetObj>() ?? [];
        foreach (var portrait in portraits.OrderBy(portrait => portrait.HeroInfo.nDepth).ToArray())
            portrait.Object.SetLastSibling();
    }

    /// <summary>Ends a movement and puts the portrait where its record says.</summary>
    public void ResetPos()
    {
        StopMove();
        Object.LocalPosition = PlaceOf(HeroInfo);
    }

    /// <summary>Works out one of the places on the screen; an unknown one leaves the given position.</summary>
    public void SetPos(byte place, bool isUpsideDown, ref Vector3 position)
    {
        var spread = (m_ReferenceCanvasScaler?.Size.X ?? Screen.Reference.X) / Screen.Reference.X;
        if (place < Places.Length)
            position = new Vector3(Places[place] * spread, isUpsideDown ? UpsideDownLift : 0, 0);
    }

    protected override void OnDestroyed()
    {
        _look?.Stop();
        CloseAllSE();
    }

    private static bool IsUpsideDown(DialogHeroInfo info) => (ReverseType)info.cHeroReverseType is ReverseType.YAxiReverse or ReverseType.ZAxiReverse;

    private Vector3 PlaceOf(DialogHeroInfo info)
    {
        var place = Vector3.Zero;
        SetPos(info.cHeroPosType, IsUpsideDown(info), ref place);
        return place;
    }

    private void Apply(DialogHeroInfo info)
    {
        PicBlock.Enabled = BlockAlpha.Enabled = info.bSetBlockAlpha;
        var isMirrored = (ReverseType)info.cHeroReverseType is ReverseType.XAxiReverse or ReverseType.ZAxiReverse;
        ScaleSetArea.LocalScale = new Vector3(isMirrored ? -1 : 1, IsUpsideDown(info) ? -1 : 1, 1);
        Look.Color = _light = info.bHeroShadow ? Color.White : HeroLook.ListenerGrey;
        if (info.cDebutFuncType != 0)
            PlanEntrance(DoDebutAction());
        if (info.cReActionFuncType != 0)
            PlanReaction(DoReAction());
        if (info.cExitFuncType != 0)
            PlanExit(DoExitAction());
    }

    private IEnumerator ChangeHero(HeroSetting hero, DialogHeroInfo info)
    {
        Object.LocalPosition = Parked;
        PlaceBody(hero, info);
        yield return StartLook(hero, info, withBody: true);
    }

    // Pictures without a place for the face, or with a very distant one, are drawn larger than the others.
    private void PlaceBody(HeroSetting hero, DialogHeroInfo info)
    {
        var (scale, lift) = hero.FacePicOffsetX is 0 or > 900 ? (0.7f, -270) : (1, -150);
        Look.PlaceLayers(hero, new Vector2(info.nOffsetX, info.nOffsetY + lift), scale);
    }
}
