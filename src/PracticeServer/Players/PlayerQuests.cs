using GameCore.QuestsGameCore;

namespace PracticeServer.Players;

/// <summary>Judges hours and days by the moment of the request, as all other rules do.</summary>
internal sealed class PlayerQuests(Player player, GameSettingContext settings) : QuestManagerBase(settings)
{
    protected override DateTime LocalNow => player.Now;
}
