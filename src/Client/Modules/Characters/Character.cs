using GameCore.CharactersGameCore;
using Norv.Network.Protocols;
using Vyr.Engine;

namespace Assets.Modules.Characters;

/// <summary>The player character as the server last sent it, and the login that brings it.</summary>
[AutoInject]
public partial class Character(
    Network network, IProtocolSerializer serializer, IEnumerable<ILoginDataWaitable> waitables, PlayerSetting playerSetting) : ICharacterBase
{
    private readonly ILoginDataWaitable[] Waitables = waitables.ToArray();

    /// <summary>The character's data have changed.</summary>
    public Signal<ICharacterBase> DataChanged { get; } = new();

    /// <summary>The player shows another hero.</summary>
    public Signal MainHeroChanged { get; } = new();

    /// <summary>List positions that the story replay finds again when it is opened.</summary>
    public byte m_ReviewPage = 254;

    public int m_ReviewNowReviewSettingIndex = -1;

    public void Load(CharacterData data)
    {
        this.LoadData(data);
        NoteArrival();
        DataChanged.Raise(this);
    }

    public void UpdateData(CharacterData data)
    {
        AppsFlyerSendEvent.SendLevelUpEvent(Level, data.Level);
        AppsFlyerSendEvent.SendMainFlagEvent(MainTalkFlag, data.MainTalkFlag);
        var hero = SetHeroSettingId;
        this.LoadData(data);
        DataChanged.Raise(this);
        if (SetHeroSettingId != hero)
            MainHeroChanged.Raise();
    }
}
