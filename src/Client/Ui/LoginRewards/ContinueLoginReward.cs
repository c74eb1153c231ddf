/*
 * Fills one reward cell and plays its arrival and its stamp. SetData comes first and decides
 * whether the cell is shown and whether it already counts as collected. ShowIcon and ShowGet then
 * animate it, while their Skip variants go to the end at once. ContinueLoginWnd drives several of
 * these cells, and AlertRewardWnd uses one for a single reward.
 */
using System.Collections;
using System.Numerics;
using GameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.World;

namespace Vyr.Ui;

/// <summary>What a day of the login rewards pays, with a stamp on it when it was paid.</summary>
public sealed class ContinueLoginReward : Component
{
    private const float ShowIconDuration = 0.25f;
    private const uint DayString = 6504;

    [Wired] private ItemObj Item = null!;
    [Wired] private Text? ContinueDay;
    [Wired] private SceneObject GetArea = null!;
    [Wired] private SceneObject Get = null!;
    [Wired] private Template Stamp = null!;

    private static GameSettingContext Settings => GData.Instance.GetRequiredService<GameSettingContext>();

    /// <param name="day">Counted from 0.</param>
    public void SetData(SpecialValueGroup? group, int day, bool isCollected)
    {
        Object.Active = group != null;
        GetArea.Active = Get.Active = isCollected;
        if (ContinueDay != null)
            ContinueDay.Content = string.Format(Settings.GetString(DayString), day + 1);
        // Any type but Item is looked up as a hero by TargetId; without a group the item keeps its
        // old content, hidden with the object.
        if (group is { TargetType: ObjType.Item })
            Item.SetData(group);
        else if (group != null)
            Item.SetData(Settings.Heros.Find(group.TargetId));
    }

    public void ShowIcon() => TweenScale.Begin(Object, ShowIconDuration, Vector3.One).method = UITweener.Method.EaseOut;

    public void ShowIconSkip() => TweenScale.Begin(Object, 0, Vector3.One);

    /// <summary>Stamps the reward; ends when the stamp is down.</summary>
    public IEnumerator ShowGet()
    {
        GetArea.Active = true;
        var stamp = Stamp.Copy<DailyQuestFinishAnim>(GetArea);
        yield return Wait.While(stamp.Alive);
        Get.Active = true;
    }

    public void ShowGetSkip()
    {
        // Clears away a stamp that an interrupted ShowGet may have left here, but spares Get,
        // which is shown next.
        GetArea.DestroyChildren(Get);
        GetArea.Active = Get.Active = true;
    }
}
