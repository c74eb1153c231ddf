/*
 * Keeps the hero fragments and sends the commands that spend them, either to unlock a hero or to
 * turn them into soul. Sending changes nothing here: the counts change when the server's answer
 * reaches a Recv overload, which stores the new data and then raises its signal. LoadData fills
 * the store for the login.
 */
using Assets.Modules.Characters;
using GameCore.HeroFragsGameCore;
using Vyr.Engine;

namespace Assets.Modules.HeroFrags;

[AutoInject]
public class HeroFragManager(Network network) : HeroFragManagerBase, ILoginDataWaitable
{
    public Signal<M2C_UpdateHeroFrag> RecvUpdateHeroFrag { get; } = new();
    public Signal<M2C_FragToUnLockHero> RecvFragToUnLockHero { get; } = new();
    public Signal<M2C_FragToSoul> RecvFragToSoul { get; } = new();

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<HeroFragData>? frags)
    {
        base.LoadData(frags);
        LoginDataReady = true;
    }

    /// <summary>
    /// Without a fragment nothing is sent, so no answer will come either.
    /// </summary>
    public void SendUnlockHero(HeroFragData? frag)
    {
        if (frag != null)
            network.SendProtocol(new C2M_FragToUnLockHero { useFrag = frag });
    }

    /// <summary>
    /// An empty selection sends nothing; the array itself must not be null.
    /// </summary>
    public void SendHeroFragToSoul(HeroFragData[] frags)
    {
        if (frags.Length > 0)
            network.SendProtocol(new C2M_FragToSoul { sells = frags });
    }

    public void Recv(M2C_UpdateHeroFrag message)
    {
        UpdateHeroFrag(message.datas);
        RecvUpdateHeroFrag.Raise(message);
    }

    public void Recv(M2C_FragToUnLockHero message)
    {
        UpdateHeroFrag(message.useFrag);
        RecvFragToUnLockHero.Raise(message);
    }

    public void Recv(M2C_FragToSoul message)
    {
        UpdateHeroFrag(message.datas);
        RecvFragToSoul.Raise(message);
    }
}
