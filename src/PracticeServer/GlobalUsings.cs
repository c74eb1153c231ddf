global using GameCore;
global using Norv.Loggers;
global using Norv.Network.Protocols;
