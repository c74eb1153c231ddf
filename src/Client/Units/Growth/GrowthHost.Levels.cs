using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Characters;
using GameCore.ItemsGameCore;
using Vyr.Engine;

namespace HeroSpace;

// Experience items: the unit grows before the player's eyes, and the server hears of it when the player pauses or moves on.
public abstract partial class GrowthHost
{
    /// <summary>Seconds. Long enough for a row of touches to become one request, and short enough to lose none of them.</summary>
    private const float Pause = 3;

    private readonly ExpBatch _chosen = new(Settings);
    private Routine? _pause;

    protected Character Character { get; } = Service<Character>();

    protected abstract ExpPage LevelPage { get; }

    /// <summary>What the items will make of the unit.</summary>
    protected abstract BHero Preview(BHero unit, ExpBatch items);

    protected abstract void SendStrengthen(Guid unitId, List<ItemCnt> items);

    /// <summary>Lets the bar run from the unit that the level page shows to the grown one.</summary>
    protected abstract void PlayGrowth(BHero grown);

    /// <summary>Sends all items that were chosen for the unit, in one request.</summary>
    protected void SendChosen()
    {
        if (Shown is not { } unit || _chosen.IsEmpty)
            return;
        // Until the answer is there, the unit stays as the player has seen it grow.
        var grown = Preview(unit, _chosen);
        SendStrengthen(unit.Id, _chosen.Take());
        Show(grown);
    }

    /// <summary>The server has levelled a unit up. What was chosen by hand has been shown already.</summary>
    protected void CheckLevelUp(BHero grown)
    {
        if (grown.Id == Shown?.Id && LevelPage is { IsRunning: true, m_IsAutoLvUp: true })
            PlayGrowth(_chosen.IsEmpty ? grown : Preview(grown, _chosen));
    }

    private void StartLevels()
    {
        LevelPage.UsedExpItem = _chosen;
        LevelPage.OnClickExpItemObj = ClickExpItem;
    }

    private void ClickExpItem(ItemSetting item, uint count)
    {
        if (Shown == null)
            return;
        _chosen.Add(item.Id, count);
        PlayGrowth(Preview(Shown, _chosen));
        ShowPreview();
        _pause?.Stop();
        _pause = StartRoutine(SendAfterPause());
    }

    private IEnumerator SendAfterPause()
    {
        yield return Wait.UnscaledSeconds(Pause);
        SendChosen();
    }

    private void ShowPreview()
    {
        var preview = Preview(Shown!, _chosen);
        LevelPage.SetData(preview);
        ShowHeader(preview);
    }
}
