/*
 * Switches between the cauldron, the material list and the skill page, showing at most one of
 * them. OnCreated wires the cauldron's callbacks to the list, the preview and the way out.
 * RunFusionAni takes over once there is a result: its routine plays the show and then opens the
 * skill page, and leaving that page reports the end of the fusion.
 */
using System.Collections;
using Assets.Modules.Battle;
using GameCore.MonstersGameCore;
using Vyr.Engine;

namespace MonsterSpace;

/// <summary>Leads through a fusion: the cauldron, the choice of each monster, the preview, the show and the new monster's skills.</summary>
public sealed class FusionPage : GameComponent
{
    [Wired] private CheckFusionPage CheckFusionPage = null!;
    [Wired] private SelectMonsterWnd MaterialList = null!;
    [Wired] private SelectInheritSkillPage SelectInheritSkillPage = null!;

    /// <summary>The player has left the cauldron.</summary>
    public Action? OnClickCheckFusionReturn { get; set; }

    /// <summary>The fusion is over, and this monster came of it.</summary>
    public Action<MonsterData>? OnClickSelectInheritSkillPageReturn { get; set; }

    /// <summary>Begins a fusion.</summary>
    /// <param name="monster">Stands on the left at first.</param>
    public void ShowCheckFusionPage(BHero? monster)
    {
        // Clears the monsters of an earlier fusion. SetData ignores null, so without a monster
        // both sides start empty.
        CheckFusionPage.Empty();
        CheckFusionPage.SetData(true, monster);
        ShowOnly(CheckFusionPage);
    }

    public void ShowSelectInheritSkillPage(MonsterData monster)
    {
        ShowOnly(SelectInheritSkillPage);
        SelectInheritSkillPage.SetData(monster);
    }

    public void LeaveInheritSkillPage(MonsterData monster)
    {
        // Does nothing unless the skill page is running; otherwise the report is left to the
        // callback of Hide.
        if (SelectInheritSkillPage.IsRunning)
            SelectInheritSkillPage.Hide(() => OnClickSelectInheritSkillPageReturn?.Invoke(monster));
    }

    /// <summary>Plays the show, and then presents the new monster.</summary>
    public void RunFusionAni(MonsterData result, MonsterData? material1, MonsterData? material2)
    {
        FusionPreviewWnd.Instance?.Close();
        // A running cauldron stays in view until the show calls back to hide the pages; otherwise
        // they are hidden at once.
        if (!CheckFusionPage.IsRunning)
            ShowOnly(null);
        StartRoutine(FusionAni(result, material1, material2));
    }

    protected override void OnCreated()
    {
        CheckFusionPage.OnClickReturnBtn = () => CheckFusionPage.Hide(() => OnClickCheckFusionReturn?.Invoke());
        CheckFusionPage.OnClickChangeBtn = isLeft => CheckFusionPage.Hide(() => ChooseMaterial(isLeft));
        // The order is that in which the sides were first filled, so materials[0] may be the right
        // one.
        CheckFusionPage.OnClickStartFusionBtn = materials => FusionPreviewWnd.Open(materials[0], materials[1]);
        SelectInheritSkillPage.OnClickReturn = LeaveInheritSkillPage;
    }

    /// <summary>
    /// The preview is a window of its own, so it has to be closed here when this page goes.
    /// </summary>
    protected override void OnDisabled() => FusionPreviewWnd.Instance?.Close();

    /// <summary>
    /// The list gets the monster now on this side and the id of the one opposite, or Guid.Empty if
    /// that place is empty. The cauldron returns after the choice, and a null choice leaves the
    /// side unchanged.
    /// </summary>
    private void ChooseMaterial(bool isLeft) =>
        MaterialList.ChooseMaterial(CheckFusionPage.GetMonster(isLeft), CheckFusionPage.GetMonster(!isLeft)?.Id ?? Guid.Empty, chosen =>
        {
            CheckFusionPage.SetData(isLeft, chosen);
            ShowOnly(CheckFusionPage);
        });

    private IEnumerator FusionAni(MonsterData result, MonsterData? material1, MonsterData? material2)
    {
        if (WindowHost.Open<MonsterFusionAni>() is { } show)
        {
            // The finally block closes the show even if the routine fails or is disposed while
            // waiting.
            try
            {
                yield return show.SetData(result, material1, material2, () => ShowOnly(null));
            }
            finally
            {
                show.Close();
            }
        }

        // Also reached when the show could not be opened, so the new monster is presented in
        // either case.
        ShowSelectInheritSkillPage(result);
    }

    private void ShowOnly(Component? page)
    {
        foreach (var other in new Component[] { CheckFusionPage, MaterialList, SelectInheritSkillPage })
            other.Object.Active = other == page;
        // Switched on even when page is null, since RunFusionAni starts its routine on this
        // component with all three pages hidden.
        Object.Active = true;
    }
}
