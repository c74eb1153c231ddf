using GameCore.GuildsGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace GuildSpace;

/// <summary>The hero who stands for somebody, and their level. The player's own follows the choice in the profile, whatever the record says.</summary>
public sealed class MemberPic : GuildPart
{
    /// <summary>Shows the hero's card instead of the head.</summary>
    public bool IsCard;

    [Wired] private Image HeroPic = null!;
    [Wired] private DigitImages? LvAnchor;

    private Guid _characterId;
    private uint _heroId;

    public void SetData(GuildMemberData? member) => SetData(member?.CharacterId ?? default, member?.mainHeroSettingId ?? 0, member?.Level ?? 0);

    public void SetData(Guid characterId, uint heroId, int level)
    {
        (_characterId, _heroId) = (characterId, heroId);
        LvAnchor?.Show(level);
        ShowHero();
    }

    protected override void OnCreated() => Listen(Character.DataChanged, character =>
    {
        if (character.Id == _characterId)
            ShowHero();
    });

    private void ShowHero()
    {
        var hero = Settings.Heros.Find(_characterId == Character.Id ? Character.SetHeroSettingId : _heroId);
        HeroPic.Load(IsCard ? hero?.CardPath() : hero?.IconPath());
    }
}
