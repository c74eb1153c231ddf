/*
 * Spreads the result of a finished battle over the managers that own each part of it, then lets
 * the battle manager react.
 */
using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Assets.Modules.Coins;
using Assets.Modules.Heros;
using Assets.Modules.Monsters;
using GameCore.BattleGameCore;

namespace Assets.Modules.Maps.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_BattleFinish>))]
public class M2C_BattleFinishHandler(
    Character character, BattleManager battle, MapManager maps, HeroManager heros, CoinManager coins, MonsterManager monsters)
    : ProtocolHandler<M2C_BattleFinish>
{
    // The battle hears of its end last, so that its windows find everything up to date.
    public override void Handle(M2C_BattleFinish protocol)
    {
        // The character data is optional; without it the character stays as it is.
        if (protocol.UpdateCharacterData != null)
            character.UpdateData(protocol.UpdateCharacterData);
        // A stage that is present is also reported to AppsFlyer inside this call.
        maps.UpdateStage(protocol.UpdateStageData);
        heros.UpdateHero(protocol.UpdateHeros);
        coins.UpdateCoinData(protocol.UpdateCoinData);
        monsters.UpdateMonster(protocol.UpdateMonsters);
        battle.RecvBattleFinish(protocol);
    }
}
