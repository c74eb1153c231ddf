/*
 * Sets hero figures straight onto the main screen, without the windows that normally hold them.
 * One sample gives four portraits of a talk their position, expression and shading; the other lays
 * out the first fourteen heroes in a grid. Each figure is a layout of its own, opened in the
 * status area and then given its data.
 */
using System.Numerics;
using Assets.Modules.Dialog;
using GameCore;
using GameCore.HerosGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Story;
using Vyr.Ui;
using Vyr.Units;

namespace Vyr.Tools.Preview;

/// <summary>Portraits of a talk: lit and dimmed, mirrored, and in a block.</summary>
internal sealed class DialogPortraitsSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        DialogHeroInfo[] cast =
        [
            new() { uDialogHeroId = 10006, cHeroPosType = 3, cHeroReverseType = 1, cHeroExpressionType = (byte)ExpressionType.Angry, bHeroShadow = true },
            new() { uDialogHeroId = 10005, cHeroPosType = 5, cHeroExpressionType = (byte)ExpressionType.Cry },
            new() { uDialogHeroId = 10011, cHeroPosType = 7, cHeroExpressionType = (byte)ExpressionType.Shy, bHeroShadow = true, bSetBlockAlpha = true },
            new() { uDialogHeroId = 10012, cHeroPosType = 9, cHeroExpressionType = (byte)ExpressionType.Surprised, bHeroShadow = true },
        ];
        foreach (var info in cast)
            Layouts.Open<DialogCharaSetObj>(DialogCharaSetObj.Layout, screen.StatusAreaWnd).SetData(info);
    }
}

/// <summary>Every hero's skeletal figure, each with another expression, above its small figure.</summary>
internal sealed class AllFiguresSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        foreach (var (index, hero) in GData.Instance.GetRequiredService<GameSettingContext>().Heros.Take(14).Index())
        {
            // Seven to a row, 178 apart, with the fourth at x = 0; the second row is 340 lower.
            // Index 8 gives x = -356, y = -120.
            var place = new Vector3((index % 7 * 178) - 534, 220 - (index / 7 * 340), 0);
            var portrait = Layouts.Open<CommonHeroPicSet>(CommonHeroPicSet.Layout, screen.StatusAreaWnd);
            (portrait.Object.LocalPosition, portrait.Object.LocalScale) = (place, new Vector3(0.3f));
            // Wraps after twelve expressions, so heroes 12 and 13 repeat the first two; the small
            // figures below wrap after eleven states.
            portrait.SetPic(hero, (ExpressionType)(index % 12));
            var small = Layouts.Open<ImageHeroAni>(ImageHeroAni.Layout, screen.StatusAreaWnd);
            (small.Object.LocalPosition, small.Object.LocalScale) = (place - new Vector3(0, 225, 0), new Vector3(0.45f));
            small.SetData(hero);
            small.SetAniState((ImageHeroAni.AniState)(index % 11));
        }
    }
}
