using GameCore.BattleGameCore;
using Vyr.Engine;

namespace BattleSpace;

// The player's options, as this battle follows them. Automatic play and speed are the same here as on their buttons: what was chosen last holds.
public sealed partial class BattleWnd
{
    /// <summary>The button that ends the turn asks first.</summary>
    public bool TurnEndAlert { get; set; } = true;

    /// <summary>Talks that the player knows are left out.</summary>
    public bool ReadedSkip { get; set; } = true;

    /// <summary>The turn ends when nobody can act.</summary>
    public bool AutoTurnEnd { get; set; } = true;

    /// <summary>Where no party is remembered, the first of the lists stand ready.</summary>
    public bool AutoSetParty { get; set; }

    /// <summary>A forecast comes before each attack.</summary>
    public bool BattlePredictionAlert { get; set; } = true;

    private bool WantsAuto => !m_AutoBtnLock.Active && playerSetting.DetailSetting is { AutoBattle: true };

    private float ChosenSpeed => playerSetting.DetailSetting is { BattleSpeed: true } && m_BattleType != BattleType.EditMonsterPvpDefParty ? FAST_SPEED : NORMAL_SPEED;

    /// <summary>The options may have changed during the battle.</summary>
    public void CheckSetting()
    {
        ReadOptions();
        setAutoBtn();
        setSpeedUpBtn();
        m_BattleMap?.FindAndCloseBattleEffect(playerSetting.ShowsBattleEffects);
        foreach (var unit in m_battleBase.AllUnitList)
            unit.UpdateInfo();
    }

    private void ReadOptions()
    {
        var options = playerSetting.DetailsInForce;
        AutoTurnEnd = options.AutoTurnEnd;
        (ReadedSkip, TurnEndAlert, AutoSetParty, BattlePredictionAlert) = (options.ReadedSkip, options.TurnEndAlert, options.AutoSetTeam, options.BattlePredictionAlert);
    }
}
