/*
 * Tells attack from defence parties; MonsterPvpPartyData.Select compares these values as bytes.
 */
namespace GameCore.PvpGameCore;

public enum PartyType : byte
{
    Atk = 0,
    Def = 1,
}
