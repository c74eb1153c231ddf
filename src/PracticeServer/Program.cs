Console.WriteLine("practice server");
