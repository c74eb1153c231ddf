/*
 * Fills one ranking row from a player's record; RankPage and TargetRankWnd both fill their rows
 * through SetData. A null record is logged and leaves the row as it was.
 */
using Assets.Modules.Characters;
using GameCore;
using GameCore.PvpGameCore;
using Vyr.Engine;

namespace PvpSpace;

/// <summary>A player in a ranking: place, name, honor and defence.</summary>
public sealed class RankObj : GameComponent
{
    private const uint UnrankedString = 4319;
    private const uint HonorString = 8263;
    private const uint PlaceString = 8264;
    private const int MedalCount = 4;

    [Wired("Name")] private Text PlayerName = null!;
    [Wired] private Text Honor = null!;
    [Wired] private Image RankIcon = null!;
    [Wired] private Text Rank = null!;
    [Wired] private SceneObject OwnMark = null!;
    [Wired("Monster")] private MonsterObj[] m_MonsterObjs = null!;

    public MonsterPvpPlayerData? m_PvpPlayerData { get; private set; }

    public void SetData(MonsterPvpPlayerData? player)
    {
        if (player == null)
        {
            EngineLog.Error("pvp player data is null");
            return;
        }
        m_PvpPlayerData = player;
        OwnMark.Active = player.CharacterId == Service<Character>().Id;
        PlayerName.Content = player.Name;
        Honor.Content = Settings.Format(HonorString, Settings.CalcTotalHonor(player));
        // Ranks 1 to 4 load a medal of their own, so rank 3 gives Medal03. Any other rank, 0
        // included, gets the shared picture.
        RankIcon.Load(player.Rank is >= 1 and <= MedalCount ? $"GUI_Common/Medal/Medal0{player.Rank}" : "GUI_Common/Medal/ButtonGuildS02");
        Rank.Content = player.Rank < 1 ? Settings.GetString(UnrankedString) : Settings.Format(PlaceString, player.Rank);
        // A missing party counts as empty. A slot without a monster still yields (0, 0), so the
        // slots after it keep their positions.
        MonsterObj.ShowParty(m_MonsterObjs, (player.DefPartyDatas ?? []).Select(slot => (slot.MonsterData?.SettingId ?? 0, slot.MonsterData?.Level ?? 0)));
    }
}
