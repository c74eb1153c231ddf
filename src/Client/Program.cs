Console.WriteLine("Vyr");
