/*
 * Loads one made-up player into services that already exist, with every time reckoned from the
 * fixed Now. SignIn sets the server's clock first, then hands over character, coins, fatigue,
 * mails and server values, and lastly steps the engine until the loading canvas routine has ended.
 * GData.Instance must be set before the call, since Get throws for a service that isn't
 * registered.
 */
using Assets.Modules.Characters;
using Assets.Modules.Coins;
using Assets.Modules.Fatigue;
using Assets.Modules.Mails;
using Assets.Modules.ServerValues;
using GameCore.CharactersGameCore;
using GameCore.CoinsGameCore;
using GameCore.FatigueGameCore;
using GameCore.MailsGameCore;
using GameCore.ServerValuesGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Runtime;

namespace Vyr.Tools.Preview;

/// <summary>Somebody who has played for a while, so that the main screen has something to show.</summary>
internal static class SamplePlayer
{
    /// <summary>
    /// Fixed, so that what is reckoned from it stays the same from run to run. Other samples take
    /// their times from it too.
    /// </summary>
    public static readonly DateTime Now = new(2026, 12, 26, 18, 30, 0);

    /// <summary>Gives the player to services that are there already.</summary>
    public static void SignIn()
    {
        Get<ServerTimeManager>().ServerTime = Now;
        var character = new CharacterData
        {
            Id = Guid.NewGuid(),
            Name = "Annabel",
            Level = 12,
            Exp = 71,
            SetHeroSettingId = 10001,
            TStep = 10,
            TFlag = -1,
            MainTalkFlag = 201,
            CreateTime = Now.AddDays(-3),
            LoginTime = Now,
        };
        Get<PlayerSetting>().SetPref(character);
        Get<Character>().Load(character);
        // The longest amounts must fit, too.
        Get<CoinManager>().LoadCoinData(new CoinData { Money = CoinData.nMaxMoney, Point = 30_000_000, FreePoint = 12_800_000 });
        Get<FatigueManager>().LoadFatigueData(new FatigueData { APTime = Now.AddMinutes(-100) });
        Get<MailManager>().LoadData([new MailData { Id = Guid.NewGuid() }, new MailData { Id = Guid.NewGuid() }]);
        // From 18:30, 29.5 hours reach exactly midnight at the end of the next day.
        Get<ServerValueManager>().LoadData(
            null, [new() { Id = 1, SetType = (byte)ServerSetData.Type.MonsterCaptureBonus, Value = 0.2, EndTime = Now.AddHours(29.5) }], null);
        // The routine moves on only while frames are stepped, so SignIn returns once it has ended.
        for (var loading = Routine.StartFree(LoadingCanvas.AddLoadingCanvasInService()); loading.IsRunning;)
            Loop.Step();
    }

    private static T Get<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();
}
