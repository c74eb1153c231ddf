/*
 * Connects the replies of the hero, equipment, badge and mail managers to the window. Subscribe,
 * called from OnCreated, registers the handlers, and nearly all of them end in Take, which redraws
 * the list and the open hero page and then reports a refusal. Handlers with more to show, such as
 * a level gained or a new star, do so before or after Take, and that order matters.
 */
using Assets.Modules.Badges;
using Assets.Modules.HeroEquips;
using Assets.Modules.Heros;
using Assets.Modules.Mails;
using GameCore.BadgesGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;
using Vyr.Engine;

namespace HeroSpace;

// What the server answers. The records have changed before; refusals bring the page back to what they say.
public sealed partial class HeroWnd
{
    private readonly HeroManager m_HeroManager = Service<HeroManager>();
    private readonly HeroEquipManager m_HeroEquipManager = Service<HeroEquipManager>();
    private readonly BadgeManager m_BadgeManager = Service<BadgeManager>();

    private void Subscribe()
    {
        Listen(m_HeroEquipManager.RecvStrengthenHeroEquip, RecvStrengthenHeroEquip);
        Listen(m_HeroEquipManager.RecvEquipHeroEquip, RecvEquipHeroEquip);
        Listen(m_HeroEquipManager.RecvUnlockHeroEquip, RecvUnlockHeroEquip);
        Listen(m_BadgeManager.recvHeroUseBadge, RecvHeroUseBadge);
        Listen(m_BadgeManager.recvStrengthenBadge, RecvStrengthenBadge);
        // Redraws whatever the result was, so the window shows the lock state as recorded; the
        // same goes for claimed mail gifts below.
        Listen(m_BadgeManager.recvBadgeLock, _ => UpdatePage());
        Listen(m_HeroManager.recvStrengthenHero, RecvStrengthenHero);
        Listen(m_HeroManager.recvStrengthenHeroSkill, RecvStrengthenHeroSkill);
        Listen(m_HeroManager.recvExceedHero, RecvExceedHero);
        Listen(Service<MailManager>().GiftsClaimed, UpdatePage);
    }

    /// <summary>
    /// CheckLevelUp comes before Take, while the hero page hasn't yet been refreshed for this
    /// reply. Reveal comes after it, once the list has been rebuilt.
    /// </summary>
    private void RecvStrengthenHero(M2C_StrengthenHero reply)
    {
        if (reply.result == M2C_StrengthenHero.Result.SUCCESS)
            heroFunctionPage.CheckLevelUp(reply);
        Take(reply.result, reply.result == M2C_StrengthenHero.Result.SUCCESS);
        // It may find the player back at the list.
        SelectHeroPage.Reveal(reply.heroData?.Id);
    }

    private void RecvStrengthenHeroSkill(M2C_StrengthenHeroSkill reply) =>
        Take(reply.result, reply.result == M2C_StrengthenHeroSkill.Result.SUCCESS);

    private void RecvExceedHero(M2C_ExceedHero reply)
    {
        Take(reply.Result, reply.Result == M2C_ExceedHero.ResultType.Success);
        // The animation needs both states of the hero, so a success that lacks either one just
        // refreshes the page.
        if (reply is { Result: M2C_ExceedHero.ResultType.Success, OldHero: { } before, UpdateHero: { } after })
            HeroExceedAni.Create(before, after);
    }

    /// <summary>
    /// A badge of the wrong damage type is the one refusal here that the player is told about; the
    /// others go to the log through Take.
    /// </summary>
    private void RecvHeroUseBadge(M2C_HeroUseBadge reply) => Take(reply.result, reply.result == M2C_HeroUseBadge.Result.SUCCESS, reply.result switch
    {
        M2C_HeroUseBadge.Result.DmgTypeError => 1623,
        _ => 0,
    });

    private void RecvStrengthenBadge(M2C_StrengthenBadge reply)
    {
        // The window is refreshed first, then the badge window learns the result, whether it
        // succeeded or not.
        Take(reply.result, reply.result == M2C_StrengthenBadge.Result.SUCCESS);
        StrengthenBadgeWnd.Tell(reply.result);
    }

    /// <summary>
    /// Three refusals have a string for the player: missing material, missing money and highest
    /// rank. The rest map to 0, so Take logs them.
    /// </summary>
    private void RecvStrengthenHeroEquip(M2C_StrengthenHeroEquip reply) =>
        Take(reply.result, reply.result == M2C_StrengthenHeroEquip.Result.SUCCESS, reply.result switch
        {
            M2C_StrengthenHeroEquip.Result.MaterialNotEnough => 1523,
            M2C_StrengthenHeroEquip.Result.MoneyNotEnough => 1524,
            M2C_StrengthenHeroEquip.Result.RankMax => 1601,
            _ => 0,
        });

    private void RecvEquipHeroEquip(M2C_EquipHeroEquip reply) => Take(reply.result, reply.result == M2C_EquipHeroEquip.Result.SUCCESS);

    private void RecvUnlockHeroEquip(M2C_UnlockHeroEquip reply) => Take(reply.result, reply.result == M2C_UnlockHeroEquip.Result.SUCCESS);

    /// <param name="message">The string that tells the player of it; 0 for none.</param>
    private void Take(Enum result, bool isDone, uint message = 0)
    {
        // Runs for refusals as well, so that a page showing an outdated state is corrected before
        // any message appears.
        UpdatePage();
        // A message takes the place of the log entry. The log names the reply by the type that
        // encloses the enum, as in M2C_ExceedHero followed by the result, so a result enum passed
        // here must be nested in its message class.
        if (message != 0)
            AlertMessage.Create(message);
        else if (!isDone)
            EngineLog.Info($"{result.GetType().DeclaringType!.Name}.{result}");
    }
}
